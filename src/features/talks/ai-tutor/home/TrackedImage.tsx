import { DD_RUM_SERVICE } from '#/constants/tracking';
import { Image, type ImageProps } from '#/platform/drawing/image';
import { monitoring } from '#/services/monitoring';

const LOADING = 'loading_image';
const step = { service: DD_RUM_SERVICE.IMAGE, interaction_flow: LOADING };

type Props = Omit<ImageProps, 'source'> & { source?: string };

/** A remote picture whose loading time and errors are reported to monitoring. */
export const TrackedImage = ({ source, onLoadStart, onLoadEnd, onError, ...props }: Props) => (
  <Image
    {...props}
    source={source}
    onLoadStart={() => {
      onLoadStart?.();
      monitoring.startAction(LOADING, { ...step, source: 'image' });
    }}
    onLoadEnd={() => {
      onLoadEnd?.();
      monitoring.stopAction(LOADING, { ...step, source: 'image' });
    }}
    onError={(error) => {
      onError?.(error);
      const details = { ...step, source: 'api', message: 'image_error', url: source };
      monitoring.addError('loading_image_failed', details);
    }}
  />
);
