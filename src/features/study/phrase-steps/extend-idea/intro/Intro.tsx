import { useNavigation, type ParamListBase } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useEffect, useReducer, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSharedValue, withTiming } from 'react-native-reanimated';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Revealed } from '#/components/steps/Revealed';
import { ADVANCE_TIME } from '#/components/steps/revealing';
import { STEP_FOOT } from '#/components/steps/StepFrame';
import { Text } from '#/components/Text';
import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import { useDueEvent } from '#/hooks/due-event';
import {
  GlobalAudioSequencePlayer,
  type AudioSequenceHandle,
} from '#/media/players/GlobalAudioSequencePlayer';
import { usePauseRules } from '#/media/players/pause-rules';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { ItemCard } from './ItemCard';
import { handInitData, type ExtendIdeaIntroData } from './items';
import { NOTHING_REVEALED, reveal, STAGE } from './reveal';

interface Props {
  data: ExtendIdeaIntroData;
  onNext: () => void;
}

/** Shows, one part after another, how two sentences and a linking word make a fuller answer. */
export function Intro({ data, onNext }: Props) {
  useEndStudyView('intro');
  const items = handInitData(data);

  const [{ stage, heard, due }, send] = useReducer(reveal, NOTHING_REVEALED);
  useDueEvent(due, send);

  const sounds = useRef<AudioSequenceHandle>(null);
  usePauseRules(() => sounds.current?.onPaused());

  const navigation = useNavigation<StackNavigationProp<ParamListBase>>();
  useEffect(
    () =>
      navigation.addListener('transitionEnd', () => {
        if (navigation.isFocused()) send('transitionEnd');
      }),
    [navigation],
  );

  const body = useRef<ScrollView>(null);
  const position = useSharedValue(stage);
  useEffect(() => {
    position.set(withTiming(stage, { duration: ADVANCE_TIME }));
    if (stage === STAGE.button) body.current?.scrollToEnd();
  }, [stage, position]);

  const now = { position, stage };
  return (
    <View style={styles.step}>
      <View style={styles.body}>
        <ScrollView ref={body} bounces={false} contentContainerStyle={styles.parts}>
          <Revealed {...now} comesAt={STAGE.firstItem} rise={90}>
            <ItemCard item={items[0]} />
          </Revealed>
          <Revealed {...now} comesAt={STAGE.linkWord} aside={CommonSize.srcWidth}>
            <View style={styles.linkBox}>
              <Text size={16} weight="semibold" style={styles.linkWord}>
                {data.link_word}
              </Text>
            </View>
          </Revealed>
          <Revealed {...now} comesAt={STAGE.secondItem} rise={90}>
            <ItemCard item={items[1]} />
          </Revealed>
        </ScrollView>
        {/* The arrow floats over the content. If it came after the content, it would be out of sight on
            a short screen. */}
        {stage < STAGE.button && (
          <Pressable
            label="Xem tiếp"
            activeOpacity={0.7}
            style={styles.arrow}
            onPress={() => send('advance')}
          >
            <Icon name="arrow-right" size={ratioW(24)} color={CommonColors.white} />
          </Pressable>
        )}
      </View>
      <View style={styles.foot}>
        <Revealed {...now} comesAt={STAGE.button} rise={110}>
          <GlobalButton isLinear text="Đã hiểu" onPress={() => onNext()} />
        </Revealed>
      </View>

      <GlobalAudioSequencePlayer
        ref={sounds}
        audioData={heard === undefined ? [] : items[heard]?.audio}
      />
    </View>
  );
}

const ARROW = ratioW(52);

const styles = StyleSheet.create({
  step: { flex: 1, alignSelf: 'stretch' },
  body: { flex: 1 },
  parts: {
    flexGrow: 1,
    justifyContent: 'center',
    gap: ratioW(16),
    padding: ratioW(24),
    overflow: 'hidden',
  },
  linkBox: {
    alignSelf: 'center',
    justifyContent: 'center',
    minWidth: ratioW(72),
    minHeight: ratioW(40),
    paddingHorizontal: ratioW(20),
    borderRadius: ratioW(20),
    backgroundColor: CommonColors.green4,
  },
  linkWord: { color: CommonColors.white, textAlign: 'center' },
  arrow: {
    position: 'absolute',
    right: ratioW(24),
    bottom: ratioW(32),
    width: ARROW,
    height: ARROW,
    borderRadius: ARROW / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.blue1,
  },
  foot: {
    alignItems: 'center',
    paddingTop: ratioW(8),
    paddingBottom: STEP_FOOT,
    overflow: 'hidden',
  },
});
