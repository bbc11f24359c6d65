import type * as Service from './home-screen-widgets';

export const hasHomeScreenWidgets = false;

export const updateWidget: typeof Service.updateWidget = async () => {};

export const getPlacedWidgets: typeof Service.getPlacedWidgets = async () => [];
