/*
 * Shows a form for making up a situation, and below it situations to pick from. Both ways lead to
 * the loading screen, which has the server create the conversation: the form sends its texts with
 * a null `topic_id`, a picked situation sends its `topic_id` with null texts. The suggestions are
 * requested each time the screen comes into focus. Their reply also supplies the form's title and
 * hints, and the `popup` value that both ways pass on.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { leaveScreen } from '#/components/ScreenContent';
import { Text } from '#/components/Text';
import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { DD_RUM_SERVICE } from '#/constants/tracking';
import { useLeaveOnce } from '#/hooks/leave-once';
import { KeyboardRoom } from '#/platform/input/keyboard-room';
import { monitoring } from '#/services/monitoring';
import { navigate } from '#/services/navigation';
import { trackingScreen, trackPress } from '#/services/tracking';
import { isSuccess } from '#/store/answer';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import type { SituationRequest } from '../situations';
import { getSuggestionTopics, type SuggestionReply, type SuggestionTopic } from './requests';
import { SuggestedTopic } from './SuggestedTopic';
import { TextInputCustom } from './TextInputCustom';

/**
 * Loads situations that other learners liked, and texts for the form, each time the learner comes to the
 * screen. If a reply lacks the situations or the texts, the earlier ones stay.
 */
function useSuggestions() {
  const isFocused = useIsFocused();
  const [request] = useRequest(getSuggestionTopics);
  const [topics, setTopics] = useState<SuggestionTopic[]>([]);
  const [input, setInput] = useState<SuggestionReply['input']>();
  const [popup, setPopup] = useState<SituationRequest['popup']>([]);

  // As an effect event this can be called from the effect below without being one of its
  // dependencies, so focus alone decides when it runs. The screen view is tracked here too, and so
  // counts again on every return.
  const getSuggestions = useEffectEvent(() => {
    trackingScreen(SCREEN_TRACKING.CREATE_SITUATION);
    request({
      onSuccess(reply) {
        // `onSuccess` can also receive a reply whose status is a refusal, so the status is checked
        // before the data is used.
        if (!isSuccess(reply)) return;
        const { topics: liked = [], input: texts, popup: survey } = reply.data ?? {};
        // An empty list doesn't clear the situations already shown. The texts are likewise
        // replaced only by ones that have a title, so the title and hints change together.
        if (liked.length) setTopics(liked);
        if (texts?.title) setInput(texts);
        // Unlike the two above, this is replaced by every successful reply, even if the reply has
        // no `popup`.
        setPopup(survey);
      },
    });
  });
  // Losing focus runs the effect too, but requests nothing.
  useEffect(() => {
    if (isFocused) getSuggestions();
  }, [isFocused]);

  return { topics, input, popup };
}

/**
 * Names the creation in monitoring and in the tap's tracking. The loading screen uses the same
 * string for its own steps, which keeps them in one flow.
 */
const CREATE = 'tao_tinh_huong';

/**
 * The form in which the learner makes up a situation for a talk. Below it are situations that others liked.
 */
export default function CreateSituationScreen() {
  const { topics, input, popup } = useSuggestions();
  const [myCharacter, setMyCharacter] = useState('');
  const [aiCharacter, setAiCharacter] = useState('');
  const [isMale, setMale] = useState(true);
  const [situation, setSituation] = useState('');
  const { paddingTop, paddingBottom } = useSafeAreaPadding();
  const leave = useLeaveOnce(leaveScreen);
  // The hints are matched by position: of four entries, the first, second and fourth are used, and
  // the third is skipped. Until the texts have loaded all three are undefined, and the fixed hints
  // in the fields below are shown.
  const [myHint, aiHint, , situationHint] = input?.element ?? [];
  // Spaces alone don't count as an answer, so "  " keeps the button disabled. Trimming serves this
  // check only: " Đầu bếp " is complete and is sent with its spaces.
  const isComplete = [myCharacter, aiCharacter, situation].every((text) => text.trim());

  const handleCreateSituation = useLeaveOnce(() => {
    monitoring.addAction(CREATE, {
      interaction_flow: CREATE,
      service: DD_RUM_SERVICE.QUIBO_GPT,
      source: CREATE,
    });
    // The form stays below the loading screen, so the learner comes back to the texts already
    // typed if the server refuses them.
    navigate(SCREEN_NAME.SITUATION_LOADING_SCREEN, {
      topic_id: null,
      is_default_topic: false,
      user_character: myCharacter,
      ai_character: aiCharacter,
      ai_character_gender: isMale ? 'MALE' : 'FEMALE',
      situation,
      popup,
      // The loading screen calls this with the server's message when it refuses the situation,
      // just before it leaves. Its presence also tells that screen not to show the message itself.
      onGoback: (title) => showError({ title }),
    });
    trackPress(SCREEN_TRACKING.CREATE_SITUATION, CREATE);
  });

  // The server knows this situation by its `topic_id`, so the fields that describe one are null.
  // No `onGoback` is passed, so the loading screen shows a refusal itself.
  const openSuggested = ({ topic_id, is_show_popup, popup_name }: SuggestionTopic) =>
    navigate(SCREEN_NAME.SITUATION_LOADING_SCREEN, {
      topic_id,
      is_default_topic: true,
      user_character: null,
      ai_character: null,
      ai_character_gender: null,
      situation: null,
      popup,
      is_show_popup,
      popup_name,
    });

  // With `keyboardShouldPersistTaps` set to "handled", a tap on a button works at once while the
  // keyboard is open. Otherwise the first tap would only close the keyboard. The bottom padding
  // adds 24 scaled units to the safe area, so the last situation can scroll clear of the screen's
  // edge.
  return (
    <KeyboardRoom style={[styles.screen, { paddingTop }]}>
      <Pressable label="Quay lại" style={styles.back} onPress={leave}>
        <Icon name="arrow-left" size={ratioW(24)} />
      </Pressable>
      <ScrollView
        bounces={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.content, { paddingBottom: paddingBottom + ratioW(24) }]}
      >
        <Text role="heading" size={20} weight="bold" style={styles.title}>
          {input?.title || 'Tạo tình huống giao tiếp của tôi'}
        </Text>
        <View style={styles.form}>
          <TextInputCustom
            title="Nhân vật của tôi"
            hint={myHint?.place_holder || 'Nhân viên bán hàng'}
            max={30}
            onChangeText={setMyCharacter}
          />
          <TextInputCustom
            title="Nhân vật AI"
            hint={aiHint?.place_holder || 'Khách nước ngoài'}
            max={30}
            onChangeText={setAiCharacter}
          />
          <Text size={12}>Giới tính AI</Text>
          <View role="radiogroup" aria-label="Giới tính AI" style={styles.choices}>
            <Choice text="Nam" isChosen={isMale} onPress={() => setMale(true)} />
            <Choice text="Nữ" isChosen={!isMale} onPress={() => setMale(false)} />
          </View>
          <TextInputCustom
            title="Tình huống"
            hint={situationHint?.place_holder || 'Tôi đang tư vấn khách hàng mua áo khoác'}
            max={100}
            line={4}
            onChangeText={setSituation}
          />
          <GlobalButton
            isLinear
            text="TẠO TÌNH HUỐNG"
            disabled={!isComplete}
            bgDisable={CommonColors.B_W}
            containerStyle={styles.button}
            onPress={handleCreateSituation}
          />
        </View>
        {topics.length > 0 && (
          <>
            <Text role="heading" size={16} weight="bold" style={styles.liked}>
              Các tình huống cá nhân hoá được yêu thích nhất
            </Text>
            {topics.map((topic, index) => (
              <SuggestedTopic key={index} topic={topic} onPress={() => openSuggested(topic)} />
            ))}
          </>
        )}
      </ScrollView>
    </KeyboardRoom>
  );
}

interface ChoiceProps {
  text: string;
  isChosen: boolean;
  onPress: () => void;
}

/**
 * One option of the AI's gender. It keeps no state: both options derive `isChosen` from the same
 * `isMale`, so exactly one is chosen. The role and `checked` tell screen readers what the ring and
 * dot show.
 */
const Choice = ({ text, isChosen, onPress }: ChoiceProps) => (
  <Pressable role="radio" checked={isChosen} style={styles.choice} onPress={onPress}>
    <View style={[styles.ring, isChosen && styles.chosenRing]}>
      {isChosen && <View style={styles.dot} />}
    </View>
    <Text size={14}>{text}</Text>
  </Pressable>
);

/**
 * Each size also gives its corner radius, half the width, which makes the shape a circle. The dot
 * is half as wide as the ring.
 */
const RING = ratioW(20);
const DOT = ratioW(10);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white1 },
  back: { alignSelf: 'flex-start', padding: ratioW(12), paddingLeft: ratioW(16) },
  content: { gap: ratioW(12), paddingHorizontal: ratioW(16) },
  title: { lineHeight: ratioW(28) },
  form: {
    gap: ratioW(12),
    padding: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
  },
  choices: { flexDirection: 'row', gap: ratioW(32) },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(8),
    paddingVertical: ratioW(4),
  },
  ring: {
    width: RING,
    height: RING,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: RING / 2,
    borderColor: CommonColors.gray9,
  },
  chosenRing: { borderColor: CommonColors.jade_green },
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2, backgroundColor: CommonColors.jade_green },
  button: { width: '100%', marginTop: ratioW(4) },
  liked: { marginTop: ratioW(12), lineHeight: ratioW(22) },
});
