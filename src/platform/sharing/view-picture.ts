import type { RefObject } from 'react';
import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

/** The address of a file that shows what is drawn in a view. */
export const viewPicture = (view: RefObject<View | null>) => captureRef(view, { format: 'png' });
