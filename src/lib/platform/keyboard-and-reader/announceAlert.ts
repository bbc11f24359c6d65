/** Says the text of an alert: on phones that role is silent. */
export { announce as announceAlert } from './announce';
