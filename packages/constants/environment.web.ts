export { environment } from './environment.native';

export const pageOrigin: string | undefined = window.location.origin;
