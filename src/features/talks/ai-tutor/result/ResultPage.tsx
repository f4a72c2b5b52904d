import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { PopupInfo } from '#/features/talks/voice-chat/criteria/PopupInfo';
import { useOutOfSight } from '#/hooks/out-of-sight';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { useNavPadding } from '#/theme/sizes';

import { DetailsLink } from './Details';
import { useEntrance } from './entrance';

interface Props {
  /** Behind the top of the page. */
  ground: ReactNode;
  medal: ReactNode;
  praise: ReactNode;
  /** On a card, from which the learner opens the details. */
  skills?: ReactNode;
  details?: ReactNode;
  /** They are in sight from the start. */
  showsDetails?: boolean;
  buttons: ReactNode;
  /** Of what can be pressed on the ground. */
  iconColor: string;
  /** They are those of a level test. */
  isTest?: boolean;
  /** For a page that can be left without its buttons. */
  onClose?: () => void;
}

/** How the learner has spoken. One part after the other comes in. */
export function ResultPage(page: Props) {
  const { ground, medal, praise, skills, details, buttons, iconColor, isTest, onClose } = page;
  const top = useNavPadding();
  const entrance = useEntrance();
  // A tap on the way out of the waiting may still be on its way.
  const reach = useOutOfSight(!entrance.hasArrived);
  const [isOpen, setOpen] = useState(!!page.showsDetails);
  const [isInfoShown, setInfoShown] = useState(false);

  return (
    <View style={styles.screen}>
      {ground}
      <ScrollView contentContainerStyle={[styles.content, { paddingTop: top + ratioH(24) }]}>
        <Animated.View style={[styles.header, entrance.header]}>
          {medal}
          <Animated.View style={[styles.praise, entrance.praise]}>{praise}</Animated.View>
          {!!skills && (
            <Animated.View style={[styles.card, entrance.skills]}>
              {skills}
              {!isOpen && !!details && (
                <DetailsLink text="Xem nhận xét" onPress={() => setOpen(true)} />
              )}
            </Animated.View>
          )}
          {isOpen && details}
        </Animated.View>
        {onClose && (
          <View style={[styles.close, { top: top + ratioH(12) }]}>
            <HeaderIcon
              icon={<Icon name="x" color={iconColor} />}
              label="Dừng học"
              onPress={onClose}
            />
          </View>
        )}
        <View style={[styles.info, { top: top + ratioH(12) }]}>
          <HeaderIcon
            icon={<Icon name="info" color={iconColor} />}
            label="Cơ chế chấm điểm"
            onPress={() => setInfoShown(true)}
          />
        </View>
      </ScrollView>
      <Animated.View {...reach} style={entrance.buttons}>
        {buttons}
      </Animated.View>
      <PopupInfo isTest={isTest} isVisible={isInfoShown} onClose={() => setInfoShown(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white, overflow: 'hidden' },
  content: { flexGrow: 1, paddingHorizontal: ratioW(16), paddingBottom: ratioH(24) },
  header: { gap: ratioH(20) },
  praise: { gap: ratioH(6), paddingHorizontal: ratioW(16) },
  card: {
    gap: ratioW(12),
    paddingVertical: ratioW(16),
    paddingHorizontal: ratioW(12),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
    boxShadow: `0 4px 16px ${CommonColors.shadow}`,
  },
  close: { position: 'absolute', left: ratioW(16) },
  info: { position: 'absolute', right: ratioW(16) },
});
