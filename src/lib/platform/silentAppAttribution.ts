import { recordServiceCall } from './serviceCalls';

/** What the service knows of an install or a link. It comes from outside: no field is certain. */
export type AttributionData = Readonly<Record<string, unknown>>;

export interface ConversionReport {
  /** "success", or else `data` tells what went wrong. */
  status?: string;
  data?: unknown;
}

export interface DeepLinkReport {
  status?: string;
  /** "FOUND" when there was a link. */
  deepLinkStatus?: string;
  /** The link led to the install, and the app was not there yet to follow it. */
  isDeferred?: boolean;
  data?: unknown;
}

export interface AttributionListeners {
  onConversionData(report: ConversionReport): void;
  onDeepLink(report: DeepLinkReport): void;
}

/** The install-attribution service. */
export interface AppAttribution {
  /** A service that is off never calls its listeners. */
  isOn: boolean;
  /** It reports nothing before `start`. */
  initialize(listeners: AttributionListeners): Promise<void>;
  start(): Promise<void>;
  getId(): Promise<string | null>;
  logEvent(name: string, values: Record<string, unknown>): Promise<unknown>;
  setCustomerUserId(userId: string): void;
}

/** The service without an account: whatever it is given is only recorded. */
export const silentAppAttribution: AppAttribution = {
  isOn: false,
  initialize: async () => {},
  start: async () => {},
  getId: async () => null,
  logEvent: async (name, values) => recordServiceCall('appsflyer', name, values),
  setCustomerUserId: (userId) => recordServiceCall('appsflyer', 'setCustomerUserId', { userId }),
};
