import { transformSync } from '@babel/core';

import directImports from './direct-imports';

const transform = (source: string, filename = 'src/Screen.tsx') =>
  transformSync(source, {
    filename,
    babelrc: false,
    configFile: false,
    compact: true,
    plugins: [directImports],
    presets: ['@babel/preset-typescript'],
  })!.code!.replaceAll('react-native-', '');

test.each([
  [
    'names come from the files that define them, types from nowhere',
    `import { withTiming as timing, SharedValue } from 'react-native-reanimated'; timing(1 as SharedValue);`,
    `import{withTiming as timing}from"reanimated/lib/module/animation/timing.js";timing(1);`,
  ],
  [
    'of the animated views only those that are used',
    `import Animated from 'react-native-reanimated'; let list: Animated.FlatList; <Animated.View />;`,
    `import{AnimatedView as _View}from"reanimated/lib/module/component/View.js";const Animated={View:_View};let list;<Animated.View/>;`,
  ],
  [
    'gestures need what their door starts, the root view does not',
    `import { Gesture, GestureHandlerRootView as Root } from 'react-native-gesture-handler'; use(Gesture, Root);`,
    `import{Gesture}from'gesture-handler';import{default as Root}from"gesture-handler/lib/module/components/GestureHandlerRootView";use(Gesture,Root);`,
  ],
  [
    'CommonJS asks for single parts of React Native, and gets nothing for those of phones',
    `const native = require('react-native'); use(native.View, native.PlatformColor);`,
    `use(require("web/dist/exports/View").default,{}.default);`,
  ],
  [
    'a door that is handed on stays',
    `const native = require('react-native'); use(native);`,
    `const native=require('react-native');use(native);`,
  ],
])('%s', (_, source, code) => expect(transform(source)).toBe(code));

test('a name that is no longer found ends the export', () => {
  expect(() => transform(`import { withFlair } from 'react-native-reanimated'; withFlair();`)).toThrow(
    '"withFlair" is no longer where',
  );
});
