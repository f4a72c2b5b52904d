import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { keepPicture } from '#/components/graphics/keep-picture';
import { offerPicture } from '#/components/graphics/offer-picture';
import { Shimmer } from '#/components/loaders/Shimmer';
import { TapSurface } from '#/components/Pressable';
import { showError } from '#/components/toasts/toast-facade';
import { INVITATION } from '#/constants/invitation';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { Picture } from '#/platform/drawing/picture';
import { trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { absoluteStyle } from '#/theme/sizes';

import { PictureButtons } from './PictureButtons';
import { WrittenName } from './WrittenName';

const FILE_NAME = 'chung-chi-lumora';

export interface CertificateImageHandle {
  handleDownloadImage: () => Promise<void>;
  handleShare: () => Promise<void>;
}

interface Props {
  ref?: Ref<CertificateImageHandle>;
  data: {
    uri?: string;
    name?: string;
    /** It has no buttons of its own. */
    is_disabled?: boolean;
  };
  /** For a press on the picture, beside another control that does the same. */
  onPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A certificate with the learner's name on it, to keep and to show around. */
export function CertificateImage({ ref, data, onPress, containerStyle }: Props) {
  const { uri, name = '', is_disabled: isDisabled } = data;
  const view = useRef<View>(null);
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>(uri ? 'loading' : 'failed');
  const [attempt, setAttempt] = useState(1);

  /** A name alone is no certificate. A picture that has failed is asked for once more. */
  function isWhole() {
    if (state === 'loaded') return true;
    showError({ title: 'Chứng chỉ chưa tải xong, bạn thử lại sau chút nhé!' });
    if (state === 'failed' && uri) {
      setState('loading');
      setAttempt(attempt + 1);
    }
    return false;
  }

  async function handleDownloadImage() {
    trackPress(SCREEN_TRACKING.MY_CERTIFICATE, 'download_certificate');
    if (!isWhole()) return;
    await keepPicture({ view, fileName: FILE_NAME, success: 'Đã tải xuống bộ nhớ thiết bị' });
  }

  async function handleShare() {
    trackPress(SCREEN_TRACKING.MY_CERTIFICATE, 'share_certificate');
    if (!isWhole()) return;
    await offerPicture({ ...INVITATION, view, fileName: FILE_NAME, format: 'jpg' });
  }

  useImperativeHandle(ref, () => ({ handleDownloadImage, handleShare }));

  return (
    <>
      <TapSurface disabled={!onPress} onPress={onPress}>
        <View ref={view} collapsable={false} style={[styles.certificate, containerStyle]}>
          <Picture
            key={attempt}
            source={uri}
            contentFit="fill"
            style={styles.picture}
            onLoad={() => setState('loaded')}
            onError={() => setState('failed')}
          />
          {state === 'loading' ? <Shimmer style={styles.picture} /> : <WrittenName name={name} />}
        </View>
      </TapSurface>
      {!isDisabled && (
        <PictureButtons handleDownload={handleDownloadImage} handleShare={handleShare} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  certificate: {
    width: '100%',
    height: ratioW(237),
    marginBottom: ratioW(16),
    borderRadius: ratioW(12),
    overflow: 'hidden',
    backgroundColor: CommonColors.white1,
  },
  picture: { position: 'absolute', ...absoluteStyle },
});
