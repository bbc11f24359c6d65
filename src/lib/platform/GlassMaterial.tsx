import type { ComponentType } from 'react';
import type { ViewProps } from 'react-native';

/** A view of the system's glass, where the system has one. */
export const GlassMaterial: ComponentType<ViewProps> | undefined = undefined;
