/** The sheet library's own field throws on every blur in a browser, and there is no keyboard to make room for. */
export { AppTextInput as SheetTextInput } from './AppTextInput';
