import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeOut, useReducedMotion } from 'react-native-reanimated';

import { TapShield } from '#/components/TapShield';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { useMiniGame } from '../mini-game';
import { isLastLine, type Talk } from '../quests/story';
import { CharacterTalkingGroup } from './CharacterTalkingGroup';
import { GroupButton } from './GroupButton';
import { GroupMic } from './GroupMic';
import { useHushedMusic } from './use-hushed-music';
import { useLineVoice } from './use-line-voice';

/** The talk with the person that the learner has walked up to. Shows nothing while there is no talk. */
export function Conversation() {
  const { talk } = useMiniGame().conversation.story;
  return talk?.stage ? <TalkPanel talk={talk} /> : null;
}

function TalkPanel({ talk }: { talk: Talk }) {
  const { showing } = useMiniGame().conversation.story;
  const [isListening, setListening] = useState(false);
  const isStill = useReducedMotion();
  const { paddingBottom } = useSafeAreaPadding();
  useHushedMusic(isListening);

  /**
   * Identifies the current line. It includes the number of stages shown so far (`showing`), because an
   * answer may lead back to the same line.
   */
  const turn = `${showing}.${talk.line}`;
  const message = talk.stage?.message?.[talk.line];
  const { isTalking, say, stop } = useLineVoice(turn, message?.audio);

  function listen(isOn: boolean) {
    setListening(isOn);
    if (isOn) stop();
  }

  return (
    <>
      <Animated.View exiting={FadeOut.duration(250)} style={[styles.veil, appearing]} />
      <Animated.View style={[styles.panel, appearing]}>
        <CharacterTalkingGroup
          message={message}
          character={talk.character}
          isTalking={isTalking}
          say={isListening ? undefined : say}
        />
        <Animated.View style={[styles.sheet, { paddingBottom }, !isStill && rising]}>
          <Answers key={turn} talk={talk} onListen={listen} />
          <TapShield key={`shield ${turn}`} />
        </Animated.View>
      </Animated.View>
    </>
  );
}

interface AnswersProps {
  talk: Talk;
  onListen: (isListening: boolean) => void;
}

function Answers({ talk, onListen }: AnswersProps) {
  const { stage } = talk;
  const isLast = isLastLine(talk);
  if (isLast && stage?.open_function === 'check_speak_asr') {
    return <GroupMic stage={stage} onListen={onListen} />;
  }
  const hasChoices = isLast && stage?.open_function !== 'quibo';
  return <GroupButton choices={hasChoices ? stage?.choices : undefined} />;
}

const appearing = {
  animationName: { from: { opacity: 0 } },
  animationDuration: 250,
  animationTimingFunction: 'ease-out',
} as const;

const rising = {
  animationName: { from: { transform: [{ translateY: ratioW(292) }] } },
  animationDuration: 350,
  animationTimingFunction: 'ease-out',
} as const;

/** The space to keep free at the top for the world's exit button. */
const TOP = 126;

const styles = StyleSheet.create({
  veil: { ...StyleSheet.absoluteFill, backgroundColor: CommonColors.back2 },
  panel: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', paddingTop: TOP },
  sheet: {
    // On a short screen the sheet is less high, to leave room for the spoken line.
    height: Math.min(ratioW(292), ratioH(292)),
    borderTopLeftRadius: ratioW(24),
    borderTopRightRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
});
