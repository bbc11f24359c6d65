/**
 * For Babel: imports from the design system's front door go straight to the files that define the names. Metro
 * loads all that lies behind a door, and a screen is to load no more than it shows.
 */
const { readFileSync } = require('node:fs');
const path = require('node:path');

const DOOR = '@/components/design-system';
const DOOR_FILE = path.join(
  path.dirname(require.resolve('../package.json')),
  'src/components/design-system/index.ts',
);

/** The values that the front door offers: where each is defined, and by what name. */
function readDoor() {
  const places = new Map();
  const door = readFileSync(DOOR_FILE, 'utf8');
  for (const [, names, file] of door.matchAll(/^export \{([^}]*)\} from '\.\/(.+)';$/gm)) {
    for (const item of names.split(',')) {
      const [name, alias = name] = item.trim().split(' as ');
      if (/^\w+$/.test(name)) places.set(alias, { name, file });
    }
  }
  return places;
}

module.exports = ({ types }) => {
  const places = readDoor();

  function direct(statement) {
    if (!types.isImportDeclaration(statement) || statement.source.value !== DOOR) return [statement];
    const imports = [];
    // Types, which have no place, are dropped with their import later on.
    const rest = statement.specifiers.filter((specifier) => {
      const place = types.isImportSpecifier(specifier) && places.get(specifier.imported.name);
      if (!place) return true;
      const name = types.importSpecifier(specifier.local, types.identifier(place.name));
      imports.push(types.importDeclaration([name], types.stringLiteral(`${DOOR}/${place.file}`)));
      return false;
    });
    statement.specifiers = rest;
    return rest.length > 0 ? [statement, ...imports] : imports;
  }

  return {
    visitor: {
      Program({ node }) {
        node.body = node.body.flatMap(direct);
      },
    },
  };
};
