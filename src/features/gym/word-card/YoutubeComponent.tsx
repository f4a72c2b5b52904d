/*
 * Plays a short excerpt of an embedded video under its own controls, with the sentence laid over
 * the picture. The player's states and positions go through follow to watchClip, whose answer is
 * kept in the watch ref and carried out as a seek, and after the third pass also as a call of
 * onPressNext. Whether the video runs depends on play alone, which the overlay, the pause rules
 * and player errors change. A player that has failed stays mounted until the next press on play
 * gives it a new key.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '#/components/graphics/Icon';
import { Loading } from '#/components/loaders/Loading';
import { parseMarkup } from '#/components/markup/parse-markup';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { showError } from '#/components/toasts/toast-facade';
import { LOADING_MODE } from '#/constants/interface';
import { usePauseRules } from '#/media/players/pause-rules';
import { EmbeddedVideo } from '#/platform/playback/embedded-video';
import type { EmbeddedVideoHandle } from '#/platform/playback/embedded-video-engine';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { newWatch, watchClip, windowOf, type ClipNews } from './clip/passes';

export interface YoutubeProps {
  youtubeId: string;
  /** Seconds within the video where the sentence starts and ends. */
  startTime: number;
  endTime: number;
  /** The sentence, with the word in markup: "I like the <b>rain</b>." */
  subTitle?: string;
  /** The index of the clip. The first one waits for a press, the others start by themselves. */
  videoIndex: number;
  onPressNext?: () => void;
  onPressPrev?: () => void;
  onError?: (error: { message: string }) => void;
}

/**
 * A clip in which a word is used in real speech. Plays a short part of a video three times, then asks for
 * the next clip.
 */
export function YoutubeComponent({
  youtubeId,
  startTime,
  endTime,
  subTitle,
  videoIndex,
  onPressNext,
  onPressPrev,
  onError,
}: YoutubeProps) {
  const player = useRef<EmbeddedVideoHandle>(null);
  // A ref, since progress reports must not cause a render and each one has to see what the report
  // before it left behind.
  const watch = useRef(newWatch);
  // videoIndex counts only at mount. A later change of the prop neither starts nor stops the
  // video.
  const [play, setPlay] = useState(videoIndex > 0);
  const [hasPicture, setPicture] = useState(false);
  /** `number` is the player's key. If the player has failed, the next press on play replaces it. */
  const [build, setBuild] = useState({ number: 0, isBroken: false });
  // The window is wider than the sentence: a sentence from 10 to 12 seconds plays from 8 to 14,
  // and one that starts at 1 plays from 0.
  const clip = windowOf(startTime, endTime);
  // This only pauses. Nothing but a press on play sets play to true again.
  usePauseRules(() => setPlay(false));

  function follow(news: ClipNews) {
    const { todo, ...next } = watchClip(watch.current, news, clip);
    watch.current = next;
    // Both orders rewind, so without onPressNext the clip simply begins another round of three
    // passes.
    if (todo) player.current?.seek(clip.start);
    if (todo === 'next') onPressNext?.();
  }

  function start() {
    // The new key makes React mount a fresh player. The watch ref outlives it, so passes already
    // counted are kept.
    if (build.isBroken) setBuild({ number: build.number + 1, isBroken: false });
    setPlay(true);
  }

  return (
    <View style={styles.player}>
      <EmbeddedVideo
        key={build.number}
        ref={player}
        videoId={youtubeId}
        title="Video ví dụ"
        paused={!play}
        style={styles.video}
        onState={(state) => {
          // Other states, such as buffering, leave hasPicture as it is, so the loader doesn't come
          // back over a picture that is already there.
          if (state === 'playing' || state === 'unstarted') setPicture(state === 'playing');
          follow({ state });
        }}
        onProgress={follow}
        onPlaybackRefused={() => setPlay(false)}
        onError={(error) => {
          onError?.(error);
          // A player that fails while paused shows no toast, but the parent's onError has been
          // told in either case.
          if (play) showError({});
          setPlay(false);
          setBuild({ ...build, isBroken: true });
        }}
      />
      {play ? (
        <>
          {!hasPicture && <Loading mode={LOADING_MODE.SMALL} style={StyleSheet.absoluteFill} />}
          <Pressable
            label="Dừng"
            activeOpacity={1}
            style={StyleSheet.absoluteFill}
            onPress={() => setPlay(false)}
          />
        </>
      ) : (
        <View style={styles.dimmed}>
          <Control label="Clip trước" icon="skip-back" size={32} onPress={onPressPrev} />
          <Control label="Phát" icon="play" size={56} onPress={start} />
          <Control label="Clip sau" icon="skip-forward" size={32} onPress={onPressNext} />
        </View>
      )}
      {!!subTitle && <Subtitle text={subTitle} />}
    </View>
  );
}

interface ControlProps {
  label: string;
  icon: IconName;
  size: number;
  onPress?: () => void;
}

/**
 * The icon scales with the screen while hitSlop adds 15 to the touch area on each side. A control
 * without a handler is still drawn.
 */
const Control = ({ label, icon, size, onPress }: ControlProps) => (
  <Pressable label={label} hitSlop={15} onPress={onPress}>
    <Icon filled name={icon} size={ratioW(size)} color={CommonColors.white} />
  </Pressable>
);

/**
 * Untagged pieces stay plain strings within the sentence. Tagged ones become nested text, larger
 * (14 instead of 12) and in the theme colour.
 */
const Subtitle = ({ text }: { text: string }) => (
  <View style={styles.subtitle}>
    <Text size={12} weight="bold" style={styles.sentence}>
      {parseMarkup(text).map((piece, index) =>
        piece.tag === undefined ? (
          piece.text
        ) : (
          <Text key={index} size={14} style={styles.word}>
            {piece.text}
          </Text>
        ),
      )}
    </Text>
  </View>
);

/**
 * The factor 0.5625 is 9/16, so a width of 400 gives a height of 225. The subtitle lies over the
 * pause layer and takes no pointer events, so a press on the sentence still pauses the video.
 */
const styles = StyleSheet.create({
  player: {
    width: CommonSize.srcWidth,
    height: CommonSize.srcWidth * 0.5625,
    backgroundColor: CommonColors.black,
  },
  video: { width: '100%', height: '100%' },
  dimmed: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioW(40),
    backgroundColor: CommonColors.back2,
  },
  subtitle: {
    position: 'absolute',
    bottom: ratioW(16),
    width: '80%',
    alignSelf: 'center',
    paddingVertical: ratioW(4),
    paddingHorizontal: ratioW(8),
    borderRadius: ratioW(8),
    backgroundColor: CommonColors.back2,
    pointerEvents: 'none',
  },
  sentence: { textAlign: 'center', color: CommonColors.white },
  word: { color: CommonColors.theme1 },
});
