import type * as Service from './homeScreenWidgets';

export const hasHomeScreenWidgets = false;

export const updateWidget: typeof Service.updateWidget = async () => {};

export const getPlacedWidgets: typeof Service.getPlacedWidgets = async () => [];
