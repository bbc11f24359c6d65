import { transformSync } from '@babel/core';

import directImports from './direct-imports';

test('names are imported from the files that define them, types from nowhere', () => {
  const source = `
    import { AppText as Text, DARK_CTA_FACE, type AppTextProps, ActionMenuAction } from '@/components/design-system';
    import { View } from 'react-native';
    const props: AppTextProps & ActionMenuAction = {};
    export default [Text, DARK_CTA_FACE, View, props];`;
  const { code } = transformSync(source, {
    filename: 'Screen.tsx',
    babelrc: false,
    configFile: false,
    plugins: [directImports],
    presets: ['@babel/preset-typescript'],
  })!;
  expect(code!.match(/^import .*/gm)).toEqual([
    `import { AppText as Text } from "@/components/design-system/AppText";`,
    `import { DARK_CTA_FACE } from "@/components/design-system/raisedButtonTokens";`,
    `import { View } from 'react-native';`,
  ]);
});
