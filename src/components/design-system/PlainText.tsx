/** The platform's text. Its web twin takes a short cut for texts that are only read. */
export { Text as PlainText } from 'react-native';
