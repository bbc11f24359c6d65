const { defineConfig, globalIgnores } = require('eslint/config');
const expo = require('eslint-config-expo/flat');
const prettier = require('eslint-config-prettier');

const IMPORT_THE_FILE = 'Import the file that defines it: this index loads everything.';
const WORKLETS = [
  ':function[body.body.0.directive="worklet"]',
  'CallExpression[callee.name=/^use(Animated|Derived)/] > :function',
];
const MISTAKES = [
  {
    selector:
      'JSXOpeningElement[name.name="Pressable"] > JSXAttribute[name.name=/^(hitSlop|accessibilityState)$/]',
    message: 'Browsers ignore this on a plain Pressable: take AppPressable.',
  },
  {
    selector: 'Property[key.name="fontStyle"] > Literal[value="italic"]',
    message: "A phone takes its system's typeface for it: spread the kit's ITALIC.",
  },
  {
    selector: `:matches(${WORKLETS}) > :matches(AssignmentPattern, ObjectPattern) :not(Literal).right`,
    message: "The phone's second thread knows no other name yet: give the default inside the worklet.",
  },
];
/** What Safari 16, and Chrome and Firefox of its time, lack. The `lib` of tsconfig.json refuses newer JavaScript. */
const TOO_NEW = [
  'CallExpression[optional=false][callee.property.name=/^(checkVisibility|(show|hide)Popover|startViewTransition)$/]',
  'MemberExpression[object.name="AbortSignal"][property.name="any"]',
  'MemberExpression[object.name="URL"][property.name="parse"]',
  'MemberExpression[object.name="Intl"][property.name=/^(Segmenter|DurationFormat)$/]',
  'MemberExpression[property.name=/^aria[A-Z]/]',
  'Literal[regex.pattern=/\\(\\?<[=!]/]',
  'Literal[regex.flags=/v/]',
];

module.exports = defineConfig([
  globalIgnores(['dist/**', 'dist-*/**', '.expo/**', '.cache/**', 'node_modules/**', 'expo-env.d.ts']),
  expo,
  prettier,
  {
    // What has no exports to check. The compiler alone takes the import rules half a minute to read.
    settings: { 'import/ignore': ['node_modules[\\\\/]+(@?react-native|typescript[\\\\/])'] },
    rules: {
      'import/no-duplicates': 'error',
      'import/order': [
        'error',
        {
          groups: ['builtin', 'external', 'internal', ['parent', 'sibling', 'index']],
          pathGroups: [
            { pattern: '@korvanta/**', group: 'internal' },
            { pattern: '@/**', group: 'internal' },
          ],
          pathGroupsExcludedImportTypes: [],
          alphabetize: { order: 'asc', caseInsensitive: true },
          'newlines-between': 'always',
        },
      ],
      'no-console': 'error',
      'no-restricted-syntax': ['error', ...MISTAKES],
    },
  },
  {
    files: ['**/*.ts', '**/*.tsx'],
    rules: {
      // The type check finds the same faults; this rule would parse every imported library for them.
      'import/namespace': 'off',
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/no-restricted-imports': [
        'error',
        ...['@korvanta/utils', '@korvanta/utils/index'].map((name) => ({
          name,
          allowTypeImports: true,
          message: IMPORT_THE_FILE,
        })),
      ],
      'import/no-restricted-paths': [
        'error',
        {
          zones: [
            { target: './src', from: './src/components/design-system/index.ts', message: IMPORT_THE_FILE },
          ],
        },
      ],
    },
  },
  {
    files: ['src/**', 'packages/**'],
    ignores: ['**/*.test.*'],
    rules: {
      'no-restricted-syntax': [
        'error',
        ...MISTAKES,
        { selector: `:matches(${TOO_NEW})`, message: 'The oldest browsers that we serve lack this.' },
      ],
    },
  },
  { files: ['jest.setup.js'], languageOptions: { globals: { jest: 'readonly' } } },
  { files: ['scripts/**', 'dev-backend/**', 'e2e/**'], rules: { 'no-console': 'off' } },
]);
