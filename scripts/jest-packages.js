/*
 * Jest's transform of packages that are plain JavaScript but for their imports. With Babel for them, the unit tests would
 * take a third more processor time.
 */
const { JsxEmit, ModuleKind, ScriptTarget, transpileModule } = require('typescript');

const compilerOptions = {
  allowJs: true,
  esModuleInterop: true,
  jsx: JsxEmit.ReactJSX,
  module: ModuleKind.CommonJS,
  target: ScriptTarget.ES2022,
};

exports.process = (source, file) => ({
  // By its own name an .mjs file would keep its imports.
  code: transpileModule(source, { fileName: file.replace(/mjs$/, 'js'), compilerOptions }).outputText,
});
