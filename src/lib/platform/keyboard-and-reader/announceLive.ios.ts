export { announce as announceLive } from './announce';
