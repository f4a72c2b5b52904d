import { useIsFocused } from '@react-navigation/native';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Gradient } from '#/components/graphics/Gradient';
import { Pressable } from '#/components/Pressable';
import { ScreenContent } from '#/components/ScreenContent';
import { PassUnheard } from '#/features/lessons/lesson-base/PassUnheard';
import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import type { StepRecord } from '#/features/study/study-lessons/records';
import { useOutOfSight } from '#/hooks/out-of-sight';
import { Image } from '#/platform/drawing/image';
import { trackingScreen, trackPress } from '#/services/tracking';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import type { RolePlayData } from '../../content';
import { BotContent } from './BotContent';
import { FooterMicRolePlay } from './FooterMicRolePlay';
import { RolePlayMenu } from './RolePlayMenu';
import { useRolePlay } from './use-role-play';

interface Props {
  data: StepRecord<RolePlayData>;
  lesson_turn_play?: number;
  onNext: () => void;
  handleClose: () => void;
  onReport: () => void;
}

const track = (widget: string) => trackPress('role_play_1', `role_play_1_${widget}`);

/** A role-play: the learner talks with a character, over a picture of the scene that fills the screen. */
export function RolePlayComponent({ data, lesson_turn_play, onNext, ...ways }: Props) {
  const rolePlay = useRolePlay(data, lesson_turn_play);
  const { dataCurrentMessage, isOpening, isFinishScreen, isHideMic, imageBackground } = rolePlay;
  const [isMenuOpen, setMenuOpen] = useState(false);
  const scene = useOutOfSight(isMenuOpen);
  const { bottom } = useSafeAreaInsets();
  const isFocused = useIsFocused();

  useEndStudyView('role_play');
  useEffect(() => void trackingScreen('role_play_1'), []);

  function footer() {
    if (isFinishScreen) {
      return (
        <View style={[styles.foot, { bottom: ratioW(24) + bottom }]}>
          <GlobalButton
            isLinear
            text="Hoàn thành"
            containerStyle={styles.done}
            onPress={() => {
              track('complete');
              onNext();
            }}
          />
        </View>
      );
    }
    if (isHideMic) return null;
    return (
      <View style={[styles.foot, { bottom: ratioW(48) }]}>
        <FooterMicRolePlay
          micRef={rolePlay.micRef}
          onRecordFinish={rolePlay.onRecordFinish}
          onClickWithout={() => setMenuOpen(true)}
        />
      </View>
    );
  }

  const { isFailed, reload } = rolePlay;
  return (
    <>
      <ScreenContent isFailed={isFailed} onReload={reload} onLeave={ways.handleClose}>
        <View style={styles.step}>
          {isFocused && <StatusBar hidden />}
          <View {...scene} style={StyleSheet.absoluteFill}>
            <Pressable
              label="Mở menu"
              activeOpacity={1}
              style={StyleSheet.absoluteFill}
              onPress={() => {
                track('background');
                setMenuOpen(true);
              }}
            >
              <Image
                source={imageBackground}
                contentFit="contain"
                style={StyleSheet.absoluteFill}
              />
              <Gradient
                angle={180}
                colors={[CommonColors.transparent, 'rgba(0, 0, 0, 0.5)', CommonColors.black]}
                style={styles.shade}
              />
            </Pressable>
            <View style={styles.caption}>
              <BotContent {...dataCurrentMessage} isWaiting={isOpening} />
            </View>
            {footer()}
          </View>
          {isMenuOpen && (
            <RolePlayMenu
              {...ways}
              onPlay={() => {
                track('play');
                setMenuOpen(false);
              }}
            />
          )}
          {rolePlay.player}
        </View>
      </ScreenContent>
      {(isFailed || (isOpening && !isMenuOpen)) && <PassUnheard onPress={onNext} />}
    </>
  );
}

const styles = StyleSheet.create({
  step: { flex: 1, backgroundColor: CommonColors.black },
  shade: { position: 'absolute', right: 0, bottom: 0, left: 0, height: ratioH(240) },
  caption: { position: 'absolute', top: ratioW(82), alignSelf: 'center' },
  foot: { position: 'absolute', right: 0, left: 0, alignItems: 'center' },
  done: { width: ratioW(327) },
});
