import type { ComponentType } from 'react';
import { View, type ViewProps } from 'react-native';

/** What a long recycling list puts around each of its rows. Only a browser needs more than a view. */
export const ListCell: ComponentType<ViewProps> = View;

/** How far ahead of the window a list may draw its rows. */
export const LONGEST_DRAW_DISTANCE = Infinity;
