import { ctx as routeFiles } from 'expo-router/_ctx';

/** "./(tabs)/top.tsx" is at "/top", "./deal/[asin].tsx" at "/deal/" and any name. */
const addressOf = (file: string) => {
  const path = file
    .slice(1)
    .replace(/(\/index)?\.tsx$/, '')
    .replace(/\[\w+\]/g, '[^/]+')
    .replace(/\/\((\w+)\)/g, '(?:/\\($1\\))?');
  return new RegExp(`^${path}/?$`);
};

let addresses: readonly RegExp[] | undefined;

function readAddresses(): readonly RegExp[] {
  const files: readonly string[] = routeFiles.keys();
  return files.filter((file) => !/\/[+_]/.test(file)).map(addressOf);
}

/** Whether this build of the app has a screen at the path. */
export function hasScreen(path: string): boolean {
  addresses ??= readAddresses();
  return addresses.some((address) => address.test(path));
}
