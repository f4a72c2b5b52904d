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
    /** Hides the buttons that download and share the picture. */
    is_disabled?: boolean;
  };
  /**
   * Called when the picture is pressed. Screen readers don't offer this press, so another control must do
   * the same.
   */
  onPress?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A certificate with the learner's name on it, and buttons to download and share it. */
export function CertificateImage({ ref, data, onPress, containerStyle }: Props) {
  const { uri, name = '', is_disabled: isDisabled } = data;
  const view = useRef<View>(null);
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>(uri ? 'loading' : 'failed');
  const [attempt, setAttempt] = useState(1);

  /**
   * Returns whether the certificate's picture has loaded. If not, shows an error, and retries a load that
   * has failed. Without this check, the learner might save or share a picture that contains only their name.
   */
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
