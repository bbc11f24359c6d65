import Constants from 'expo-constants';

import type { Environment } from './environment';

export const environment: Environment = Constants.expoConfig?.extra?.env ?? {};

export const pageOrigin: string | undefined = undefined;
