/*
 * Draws the video player with one of several sets of props, and shows beneath it what the player
 * reports: the subtitle for the current position, the time and length, and how often a video has
 * ended. The player's callbacks fill the state here, and the buttons act on the player through its
 * ref or by choosing other props. Choosing another kind also changes the `key`, so a new player is
 * mounted and its state starts afresh.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { SPEED, SUBS } from '#/constants/media';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { formatSecondToMinute } from '#/utils/times';

import { Interruptions } from '../demo-interruptions';
import { demoMedia, talkLines } from '../demo-media';
import { lineAt } from '../GlobalAudioPlayer/subtitles';
import { GlobalVideoComponent } from './GlobalVideoComponent';
import type { GlobalVideoHandle, GlobalVideoProps } from './video-props';

/**
 * Shares its index with `talkLines`, so both lists have to keep the same order.
 */
const MEANINGS = [
  'Chào buổi sáng! Cuối tuần của bạn thế nào?',
  'Tuyệt lắm. Mình đi biển cùng gia đình.',
  'Nghe hay quá. Bạn có bơi ở biển không?',
  'Có chứ, nhưng nước lạnh lắm!',
];

/** Examples of the player with different controls, and without a file. */
const KINDS: Record<string, GlobalVideoProps> = {
  'Đủ điều khiển': { uri: demoMedia.talkVideo, showSliderTimer: true, disableSliderTimer: false },
  'Ít điều khiển': {
    uri: demoMedia.talkVideo,
    speeds: [SPEED.speed75, SPEED.speed100],
    isShowSubTitle: false,
    isShowIconLeftRight: false,
  },
  'Video không có': { uri: `${demoMedia.missing}.mp4` },
};

export default function GlobalVideoComponentDemo() {
  const video = useRef<GlobalVideoHandle>(null);
  const [kind, setKind] = useState('Đủ điều khiển');
  const [mode, setMode] = useState<string>(SUBS.ALL);
  const [time, setTime] = useState(0);
  const [duration, setDuration] = useState(0);
  // Counts across all kinds, because choosing another one doesn't reset it.
  const [ends, setEnds] = useState(0);
  // Both subtitle texts use this index. If it has no entry, they stay empty.
  const line = lineAt(talkLines, time);

  return (
    <>
      <View style={styles.wide}>
        <GlobalVideoComponent
          key={kind}
          ref={video}
          changeSubTitle={setMode}
          getTimeNow={setTime}
          onChangeDuration={setDuration}
          onEnded={() => setEnds(ends + 1)}
          {...KINDS[kind]}
        />
      </View>
      <View style={styles.subtitles}>
        {(mode === SUBS.ALL || mode === SUBS.ENG) && <Text>{talkLines[line]?.script_en}</Text>}
        {(mode === SUBS.ALL || mode === SUBS.VIE) && (
          <Text style={styles.meaning}>{MEANINGS[line]}</Text>
        )}
      </View>
      <Text>
        {formatSecondToMinute(time)} / {formatSecondToMinute(duration)} · Đã xem hết {ends} lần
      </Text>
      <GlobalButton isLinear text="Xem lại từ đầu" onPress={() => video.current?.playVideo(true)} />
      <GlobalButton
        isLinear
        text="Xem lại, tắt tiếng"
        onPress={() => video.current?.playVideo(true, true)}
      />
      <GlobalButton isLinear text="Tới giây 7" onPress={() => video.current?.playTo(7)} />
      <Interruptions />
      {Object.keys(KINDS).map((name) => (
        <GlobalButton
          key={name}
          isLinear
          text={name}
          disabled={name === kind}
          onPress={() => {
            setKind(name);
            // The new player begins with the first mode of its list and reports a mode only when a
            // press changes it. Without this reset, after ENG for example, only the English line
            // would be drawn while the new player is at ALL. The time needs no reset, because the
            // new player reports its own when it mounts.
            setMode(SUBS.ALL);
          }}
        />
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  wide: { marginHorizontal: ratioW(-16) },
  subtitles: { minHeight: ratioW(44) },
  meaning: { color: CommonColors.gray5 },
});
