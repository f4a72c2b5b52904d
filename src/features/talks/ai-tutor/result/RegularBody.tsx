import { Image } from 'expo-image';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { Images } from '#/assets/images';
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { leaveScreen } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { ResultFooter } from '#/features/lessons/lesson-results/components/ResultFooter';
import { PopupInfo } from '#/features/talks/voice-chat/criteria/PopupInfo';
import { useLeaveOnce } from '#/hooks/leave-once';
import { useOutOfSight } from '#/hooks/out-of-sight';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

import { Pictures } from '../pictures';
import type { ResultParams } from '../situations';
import { noteAction } from '../ways/note-action';
import { Details, DetailsLink } from './Details';
import { useEntrance } from './entrance';
import type { ConversationSummary } from './requests';
import { SkillCard } from './SkillCard';
import { useWayOn } from './use-way-on';

interface Props {
  talk: Partial<ResultParams>;
  summary: ConversationSummary;
  /** The talk could not be judged: that is no reason for praise. */
  isFailed: boolean;
}

/** How a talk went, with a second try and the way on. */
export function RegularBody({ talk, summary, isFailed }: Props) {
  const top = useNavPadding();
  const entrance = useEntrance();
  // A tap on the way out of the waiting may still be on its way.
  const reach = useOutOfSight(!entrance.hasArrived);
  const [isOpen, setOpen] = useState(false);
  const [isInfoShown, setInfoShown] = useState(false);
  const { leave, isWaiting, hasMore } = useWayOn(talk, summary);
  const { heading, skills_detail, fix_sentences = [], improve_words = [] } = summary;
  const hasDetails = fix_sentences.length + improve_words.length > 0;

  const tryAgain = useLeaveOnce(() => {
    noteAction('click_try_again');
    leaveScreen();
  });

  return (
    <View style={styles.screen}>
      <Image source={Pictures.circle_bg} style={StyleSheet.absoluteFill} aria-hidden />
      <ScrollView contentContainerStyle={[styles.content, { paddingTop: top + ratioH(24) }]}>
        <Animated.View style={[styles.header, entrance.header]}>
          <Image
            source={isFailed ? Images.img_lumora : Pictures.img_points_won}
            style={styles.medal}
            contentFit="contain"
            aria-hidden
          />
          <Animated.View style={[styles.praise, entrance.praise]}>
            {!isFailed && (
              <Text accessibilityRole="header" size={26} weight="bold" style={styles.centred}>
                Thật tuyệt vời!
              </Text>
            )}
            {!!heading && (
              <Text size={16} style={[styles.centred, styles.heading]}>
                {heading}
              </Text>
            )}
          </Animated.View>
          {skills_detail && (
            <Animated.View style={entrance.skills}>
              <SkillCard skills={skills_detail}>
                {!isOpen && hasDetails && (
                  <DetailsLink text="Xem nhận xét" onPress={() => setOpen(true)} />
                )}
              </SkillCard>
            </Animated.View>
          )}
          {isOpen && <Details summary={summary} />}
        </Animated.View>
        <View style={[styles.info, { top: top + ratioH(12) }]}>
          <HeaderIcon
            icon={<Icon name="info" color={CommonColors.text8} />}
            label="Cơ chế chấm điểm"
            onPress={() => setInfoShown(true)}
          />
        </View>
      </ScrollView>
      <Animated.View {...reach} style={entrance.buttons}>
        <ResultFooter
          text={hasMore ? 'Tiếp tục' : 'Về màn chính'}
          isLoading={isWaiting}
          beside={
            <GlobalButton
              text="Thử lại"
              containerStyle={styles.again}
              textStyle={styles.againText}
              onPress={tryAgain}
            />
          }
          onPress={leave}
        />
      </Animated.View>
      <PopupInfo isVisible={isInfoShown} onClose={() => setInfoShown(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white, overflow: 'hidden' },
  content: { flexGrow: 1, paddingHorizontal: ratioW(16), paddingBottom: ratioH(24) },
  header: { gap: ratioH(20) },
  medal: { alignSelf: 'center', width: ratioW(220), height: ratioW(176) },
  praise: { gap: ratioH(6), paddingHorizontal: ratioW(16) },
  centred: { textAlign: 'center' },
  heading: { lineHeight: ratioW(24), color: CommonColors.text11 },
  info: { position: 'absolute', right: ratioW(16) },
  again: { flex: 1, borderRadius: ratioW(12), backgroundColor: CommonColors.theme4 },
  againText: { color: CommonColors.jade_green },
});
