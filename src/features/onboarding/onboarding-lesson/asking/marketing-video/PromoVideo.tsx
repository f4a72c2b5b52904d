import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { ModalRating, type ModalRatingHandle } from '#/features/feedback/ratings/ModalRating';
import { onUpdateStatusRatingOnboard } from '#/features/feedback/ratings/requests';
import { FullScreenVideo } from '#/media/players/FullScreenVideo';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { hitSlop } from '#/theme/sizes';

interface Props {
  video_url?: string;
  /** A picture that covers the video once it has ended or failed. */
  thumbnail?: string;
  /** When the learner is asked whether they like the app, in milliseconds from the start. */
  popup_timestamp?: number;
  onClose: () => void;
}

/** A full-screen video. Its close button appears when the video has ended, or when it doesn't play. */
export function PromoVideo({ video_url, thumbnail, popup_timestamp, onClose }: Props) {
  const dispatch = useDispatch();
  const prompt = useRef<ModalRatingHandle>(null);
  const promptShown = useRef(false);
  const [paused, setPaused] = useState(false);
  const [ended, setEnded] = useState(!video_url);
  const [isStuck, setStuck] = useState(false);
  const end = () => setEnded(true);

  function askInTime(time: number) {
    if (popup_timestamp === undefined || promptShown.current) return;
    if (time < popup_timestamp / 1000) return;
    promptShown.current = true;
    setPaused(true);
    prompt.current?.onShow();
  }

  const rate = (is_like_onboard_flow: boolean) =>
    dispatch(onUpdateStatusRatingOnboard({ data: { is_like_onboard_flow } }));

  return (
    <View style={styles.screen}>
      <FullScreenVideo
        uri={video_url}
        playInBackground
        paused={paused}
        setPaused={setPaused}
        isOver={ended}
        note={thumbnail ? undefined : 'Video chưa mở được.\nBạn đóng lại để học tiếp nhé!'}
        onMove={askInTime}
        onStuck={() => setStuck(true)}
        onEnd={end}
        onError={end}
        onReload={() => {
          setEnded(false);
          setStuck(true);
        }}
      />
      {ended && !!thumbnail && (
        <Image source={thumbnail} style={StyleSheet.absoluteFill} contentFit="cover" />
      )}
      {(ended || isStuck) && (
        <Pressable label="Đóng video" hitSlop={hitSlop} style={styles.close} onPress={onClose}>
          <Icon name="x" size={ratioW(24)} color={CommonColors.white} />
        </Pressable>
      )}
      <ModalRating
        ref={prompt}
        handleStop={() => rate(true)}
        handleClose={() => {
          rate(false);
          setPaused(false);
        }}
      />
    </View>
  );
}

const CLOSE = ratioW(32);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.black },
  close: {
    position: 'absolute',
    top: ratioW(50),
    right: ratioW(24),
    width: CLOSE,
    height: CLOSE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: CLOSE / 2,
    backgroundColor: CommonColors.shadow2,
  },
});
