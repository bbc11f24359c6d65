export * from './extract';
export * from './logContexts';
export * from './logger';
export * from './loggerConfig';
export * from './requestEvents';
