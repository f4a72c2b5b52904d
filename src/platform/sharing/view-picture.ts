import type { RefObject } from 'react';
import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

/** Saves what is drawn in a view as a picture, and returns its URI. */
export const viewPicture = (view: RefObject<View | null>) => captureRef(view, { format: 'png' });
