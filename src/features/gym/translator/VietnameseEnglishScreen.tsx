/*
 * Turns Vietnamese text, typed or dictated, into an English translation shaped by one option each
 * for level, style and context. The screen holds the text and the chosen options, `useTranslation`
 * holds the reply, and `useSpokenText` plays its voice by sentence id. Typing or clearing goes
 * through `change`, which discards the translation of the former text; submitting, or picking
 * another option, asks for a new one. Options are matched to their types by position alone, so
 * `TYPES`, `FIRST_CHOICE`, `chosen`, the dropdown handles and the server's categories must keep
 * the same order.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View, type TextInput } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Icon } from '#/components/graphics/Icon';
import { GlobalNewHeader } from '#/components/headers/GlobalNewHeader';
import { TapSurface } from '#/components/Pressable';
import { leaveScreen } from '#/components/ScreenContent';
import {
  GlobalReport,
  type GlobalReportHandle,
} from '#/features/feedback/reports-and-surveys/GlobalReport';
import { useSpokenText } from '#/media/use-spoken-text';
import { keepFocus } from '#/platform/input/keep-focus';
import { screenShot } from '#/platform/sharing/screen-shot';
import { useRequest } from '#/store/use-request';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { absoluteStyle } from '#/theme/sizes';

import { Dropdown, type DropdownHandle } from './Dropdown';
import { InputPanel } from './InputPanel';
import { MicPlace } from './MicPlace';
import { audioTranslate, requestDataTranslate, type TranslateCategory } from './requests';
import { ResultPanel } from './ResultPanel';
import { useTranslation } from './use-translation';

/** The kinds of options, in the order in which the server lists them, and the default of each. */
const TYPES = ['LEVEL', 'STYLE', 'CONTEXT'] as const;
/**
 * Sent with a translation until the learner picks something else, even if the categories never
 * load. The dropdowns show the server's first options as their defaults, so these texts must equal
 * those for the request to agree with the display.
 */
const FIRST_CHOICE = ['Cơ bản', 'Tự nhiên', 'Giao tiếp'];

/** Fetches the voice of a translation by the id of its sentence. */
const VOICE = {
  request: audioTranslate,
  dataOf: (sentence_id: string) => ({ sentence_id }),
  // Gives undefined when the reply or its address is missing.
  addressOf: (reply?: { url?: string }) => reply?.url,
};

/** Translates what the learner types or says in Vietnamese. */
export default function VietnameseEnglishScreen() {
  const field = useRef<TextInput>(null);
  // Holds the dropdown handles by their index in `TYPES`. React sets an entry to null when its
  // dropdown unmounts, hence the optional call in `closeLists`.
  const lists = useRef<(DropdownHandle | null)[]>([]);
  const report = useRef<GlobalReportHandle>(null);

  const [loadChoices] = useRequest(requestDataTranslate);
  // Empty until the server replies, and the row of dropdowns is left out for as long.
  const [categories, setCategories] = useState<TranslateCategory[]>([]);
  const [chosen, setChosen] = useState(FIRST_CHOICE);
  const [text, setText] = useState('');
  const [isFocused, setFocused] = useState(false);
  const [isRecording, setRecording] = useState(false);
  const [isHearing, setHearing] = useState(false);
  const [imageUri, setImageUri] = useState<string>();
  const { translate, drop, isTranslating, result } = useTranslation();
  const { sentence_id: sentence } = result;
  const voice = useSpokenText(VOICE);

  // An effect event may be left out of the effect's dependencies, so the choices load on mount and
  // not after every render. A reply without categories leaves the list empty, and translating
  // still works with `FIRST_CHOICE`.
  const open = useEffectEvent(() =>
    loadChoices({ onSuccess: (reply) => setCategories(reply?.categories ?? []) }),
  );
  useEffect(() => open(), []);

  const closeLists = () => lists.current.forEach((list) => list?.handleOutsideClick());

  function closeAll() {
    closeLists();
    Keyboard.dismiss();
  }

  // Both calls are needed: `drop` clears the result and makes a pending reply count for nothing,
  // while `stop` ends the voice of a sentence that is no longer shown.
  function dropResult() {
    drop();
    voice.stop();
  }

  // Takes the options as a parameter because `chosen` keeps its old value until the next render,
  // and `choose` translates before that.
  function translateAs(choice: string[]) {
    voice.stop();
    const options = TYPES.map((type, index) => ({ type, option: choice[index] }));
    translate({ text, categories: options });
  }

  // Clears the focus flag itself, since the result panel shows only while the field is unfocused.
  // Text made only of spaces closes the keyboard and lists but sends nothing.
  function submit() {
    setFocused(false);
    closeAll();
    if (text.trim()) translateAs(chosen);
  }

  function choose(place: number, option: string) {
    // Picking the current option again keeps the translation and sends no request.
    if (option === chosen[place]) return;
    // Builds a new array with one place replaced: 'X' at place 1 turns the first choice into ['Cơ
    // bản', 'X', 'Giao tiếp'].
    const next = chosen.map((former, index) => (index === place ? option : former));
    setChosen(next);
    if (text) translateAs(next);
  }

  function change(next: string) {
    setText(next);
    dropResult();
  }

  // Emptying the text first matters, because the final message of the microphone fills in only an
  // empty field.
  function startRecording() {
    setRecording(true);
    change('');
    closeAll();
  }

  async function handleReport() {
    // The report is opened up to the learner only after the image exists, so a slow screenshot
    // delays everything below.
    const { uri } = await screenShot();
    setImageUri(uri);
    report.current?.collapse();
  }

  // Focus wins over recording, and recording over processing, if several flags are set at once.
  function placeholder() {
    if (isFocused) return 'Nhập câu bạn muốn dịch';
    if (isRecording) return 'Tôi đang nghe...';
    return isHearing ? 'Đang xử lý dữ liệu ...' : 'Nhập câu bạn muốn dịch';
  }

  return (
    <View style={styles.screen}>
      <TapSurface style={styles.background} onPress={closeAll} />
      <GlobalNewHeader
        iconLeft={BACK}
        onPressLeft={leaveScreen}
        title="Việt   >   Anh"
        iconRight={FLAG}
        labelRight="Báo lỗi"
        onPressRight={() => void handleReport()}
      />
      <View style={styles.body}>
        {categories.length > 0 && (
          <View style={styles.options}>
            {TYPES.map((type, index) => (
              <Dropdown
                key={type}
                ref={(list) => void (lists.current[index] = list)}
                title={categories[index]?.name}
                options={categories[index]?.options}
                defaultOption={categories[index]?.options?.[0]}
                onOpen={closeLists}
                onSelect={(option) => choose(index, option)}
              />
            ))}
          </View>
        )}
        <InputPanel
          ref={field}
          value={text}
          placeholder={placeholder()}
          onChangeText={change}
          onClear={() => change('')}
          onFocus={() => {
            setFocused(true);
            // Cancels a pending translation too, so leaving the field without submitting shows no
            // result.
            dropResult();
            closeLists();
          }}
          onBlur={() => setFocused(false)}
          onSubmitEditing={submit}
        />
        {isFocused && (
          <View {...keepFocus} style={styles.submit}>
            <GlobalButton isLinear text="Dịch" disabled={!text} onPress={submit} />
          </View>
        )}
        {!isFocused && !!text && (isTranslating || !!result.text) && (
          <ResultPanel
            text={result.text}
            isTranslating={isTranslating}
            isSpeaking={!!voice.spoken}
            onSpeak={sentence === undefined ? undefined : () => voice.say(String(sentence))}
          />
        )}
      </View>
      {voice.player}
      <MicPlace
        isRecording={isRecording}
        onMicPress={(stop) => (isRecording ? stop?.() : startRecording())}
        onCloseMic={() => setRecording(false)}
        onWaitMic={setHearing}
        onFinalMessage={({ result: { offline = '' } }) => {
          // Fills in what the learner has said, unless they have typed something meanwhile.
          setText((typed) => typed || offline);
          // Focusing brings up the submit button, so the learner can correct what was heard;
          // nothing is translated until they submit.
          field.current?.focus();
        }}
      />
      <GlobalReport
        ref={report}
        feature="gym_dich_viet_anh"
        screenName="DICH_VIET_ANH"
        imageUri={imageUri}
        customAddonText={{
          data: { dataTranslate: categories, textResult: result.text ?? '', textVi: text },
        }}
      />
    </View>
  );
}

const BACK = <Icon name="arrow-left" />;
const FLAG = <Icon name="flag" size={ratioW(22)} color={CommonColors.gray4} />;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
  background: { position: 'absolute', ...absoluteStyle },
  body: { flex: 1, gap: ratioW(14), padding: ratioW(16), pointerEvents: 'box-none' },
  // The dropdowns' open lists cover the panels below.
  options: { flexDirection: 'row', gap: ratioW(8), zIndex: 1 },
  submit: { alignItems: 'center' },
});
