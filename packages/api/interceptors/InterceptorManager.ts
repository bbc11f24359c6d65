import type {
  ApiRequestContext,
  ApiResponseContext,
  ErrorInterceptor,
  RequestInterceptor,
  ResponseInterceptor,
} from '../types';

/** One chain of handlers, in the order of their registration. */
export class InterceptorRegistry<Handler> {
  private nextId = 0;
  private interceptors: { id: number; handler: Handler }[] = [];

  use(handler: Handler): number {
    const id = this.nextId++;
    this.interceptors.push({ id, handler });
    return id;
  }

  eject(id: number): void {
    this.interceptors = this.interceptors.filter((entry) => entry.id !== id);
  }

  /** A list of its own: a chain that runs keeps the handlers it began with. */
  getAll(): Handler[] {
    return this.interceptors.map(({ handler }) => handler);
  }

  clear(): void {
    this.interceptors = [];
  }
}

/** What installers see of a chain. */
interface InterceptorFacet<Handler> {
  use(handler: Handler): number;
  eject(id: number): void;
}

const facetOf = <Handler>(registry: InterceptorRegistry<Handler>): InterceptorFacet<Handler> => ({
  use: (handler) => registry.use(handler),
  eject: (id) => registry.eject(id),
});

/** A client's three chains. */
export class InterceptorManagerImpl {
  private readonly requestInterceptors = new InterceptorRegistry<RequestInterceptor>();
  private readonly responseInterceptors = new InterceptorRegistry<ResponseInterceptor>();
  private readonly errorInterceptors = new InterceptorRegistry<ErrorInterceptor>();

  readonly request = facetOf(this.requestInterceptors);
  readonly response = facetOf(this.responseInterceptors);
  readonly error = facetOf(this.errorInterceptors);

  async executeRequest(context: ApiRequestContext): Promise<ApiRequestContext> {
    let current = context;
    for (const handler of this.requestInterceptors.getAll()) current = await handler(current);
    return current;
  }

  async executeResponse(context: ApiResponseContext): Promise<ApiResponseContext> {
    let current = context;
    for (const handler of this.responseInterceptors.getAll()) current = await handler(current);
    return current;
  }

  async executeError(failure: unknown, context: ApiRequestContext): Promise<unknown> {
    let current = failure;
    for (const handler of this.errorInterceptors.getAll()) current = await handler(current, context);
    return current;
  }

  clearAll(): void {
    this.requestInterceptors.clear();
    this.responseInterceptors.clear();
    this.errorInterceptors.clear();
  }
}
