import { readFileSync, readdirSync } from 'node:fs';
import { join } from 'node:path';

import ts from 'typescript';

const SOURCES = join(__dirname, '../src');

type Read = { path: string; place: string };

/** Every message that the app's code asks a translator for by a written-out key, with the line that does. */
export function findMessageReads(): Read[] {
  return readdirSync(SOURCES, { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.tsx?$/.test(file) && !/\.test\.tsx?$/.test(file))
    .flatMap((file) => readsOf(file, readFileSync(join(SOURCES, file), 'utf8')));
}

function readsOf(file: string, text: string): Read[] {
  if (!/useTranslations|create(Namespace)?Translator/.test(text)) return [];
  const source = ts.createSourceFile(file, text, ts.ScriptTarget.Latest, true);
  const reads: Read[] = [];
  const visit = (node: ts.Node) => {
    if (ts.isCallExpression(node)) {
      // t('key') as well as t.rich('key') and t.raw('key')
      const callee = ts.isPropertyAccessExpression(node.expression)
        ? node.expression.expression
        : node.expression;
      const namespace = ts.isIdentifier(callee) ? namespaceOf(callee) : undefined;
      const key = node.arguments[0];
      if (namespace !== undefined && key) {
        const line = source.getLineAndCharacterOfPosition(node.getStart()).line + 1;
        for (const relative of textsOf(key)) {
          reads.push({
            path: namespace ? `${namespace}.${relative}` : relative,
            place: `src/${file}:${line}`,
          });
        }
      }
    }
    node.forEachChild(visit);
  };
  visit(source);
  return reads;
}

/** The texts that an expression can take, as far as they are written out. */
function textsOf(expression: ts.Expression): string[] {
  if (ts.isStringLiteralLike(expression)) return [expression.text];
  if (ts.isParenthesizedExpression(expression)) return textsOf(expression.expression);
  if (ts.isConditionalExpression(expression)) {
    return [...textsOf(expression.whenTrue), ...textsOf(expression.whenFalse)];
  }
  return [];
}

/** The namespace of the translator that a name stands for, '' for the root's; nothing for any other value. */
function namespaceOf(name: ts.Identifier): string | undefined {
  for (let scope: ts.Node = name.parent; scope; scope = scope.parent) {
    if (
      ts.isFunctionLike(scope) &&
      scope.parameters.some((parameter) => parameter.name.getText() === name.text)
    ) {
      return undefined;
    }
    if (!ts.isBlock(scope) && !ts.isSourceFile(scope)) continue;
    const declaration = scope.statements
      .filter(ts.isVariableStatement)
      .flatMap((statement) => [...statement.declarationList.declarations])
      .find((candidate) => candidate.name.getText() === name.text);
    if (declaration) return translatorNamespace(declaration.initializer);
  }
  return undefined;
}

function translatorNamespace(value: ts.Expression | undefined): string | undefined {
  if (!value || !ts.isCallExpression(value)) return undefined;
  const [argument] = value.arguments;
  const maker = value.expression.getText();
  if (maker === 'useTranslations' || maker === 'createNamespaceTranslator') {
    return argument ? textsOf(argument)[0] : '';
  }
  if (maker !== 'createTranslator' || !argument || !ts.isObjectLiteralExpression(argument)) return undefined;
  const namespace = argument.properties
    .filter(ts.isPropertyAssignment)
    .find((property) => property.name.getText() === 'namespace');
  return namespace ? textsOf(namespace.initializer)[0] : '';
}
