import { recordServiceCall } from './service-calls';

/** The install-attribution service. It has no account yet: whatever it is given is only recorded. */
export interface AppAttribution {
  initialize(): Promise<void>;
  start(): Promise<void>;
  logEvent(name: string, values: Record<string, unknown>): void;
  setCustomerUserId(userId: string): void;
}

export const appAttribution: AppAttribution = {
  initialize: async () => {},
  start: async () => {},
  logEvent: (name, values) => recordServiceCall('appsflyer', name, values),
  setCustomerUserId: (userId) => recordServiceCall('appsflyer', 'setCustomerUserId', { userId }),
};
