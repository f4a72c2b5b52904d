import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { Dimensions, Keyboard, StyleSheet, View } from 'react-native';

import { useKeyboard } from '#/hooks/keyboard';
import { onPhysicalKey } from '#/platform/input/physical-keys';
import { isReachable } from '#/platform/input/window-focus';
import { CommonSize } from '#/theme/sizes';
import { emit } from '#/utils/event-bus';

import { FunctionKeyFace, type KeyPictures } from './FunctionKeyFace';
import { KeyboardKey } from './KeyboardKey';
import { buildPages, type FunctionKey, type KeyboardPage } from './pages';
import { unit } from './unit';

export interface KeyboardHandle {
  clear: () => void;
  isFocused: () => boolean;
  blur: () => void;
  focus: () => void;
}

interface Props {
  ref?: Ref<KeyboardHandle>;
  /** The page that is shown first, and again after `blur`. */
  keyboardType: KeyboardPage;
  autoFocus?: boolean;
  /** The characters that count as typed at the start. */
  value?: readonly string[];
  /** Shuffles the letters, the digits and the symbols. */
  random?: boolean;
  imageArr?: KeyPictures;
  /** The name of the app-wide event that is sent at every change. */
  keyName?: string;
  /** Filters the whole text after a key has added to it. */
  regs?: (text: string) => string;
  onChangeText?: (text: string) => void;
  onFocus?: () => void;
  onBlur?: () => void;
}

/**
 * How long after `focus` the event `_keyboardDidShow` is sent, in milliseconds. By then the keyboard has its
 * full size.
 */
const ANNOUNCE_AFTER = 50;

const LABELS: Record<FunctionKey, string> = {
  shift: 'Viết hoa',
  delete: 'Xoá',
  space: 'Dấu cách',
  letters: 'Chữ cái',
  number: 'Chữ số',
  symbol: 'Ký hiệu',
};

/** The app's own keyboard, for spelling English words. It shows only keys, not the typed text. */
export function SecurityKeyboardInput({
  ref,
  keyboardType,
  autoFocus = false,
  value = [],
  random,
  imageArr = {},
  keyName = 'keyboardListener',
  regs,
  onChangeText,
  onFocus,
  onBlur,
}: Props) {
  const [pages] = useState(() => buildPages(random));
  const [page, setPage] = useState(keyboardType);
  const [letters, setLetters] = useState<KeyboardPage>(
    keyboardType === 'upString' ? 'upString' : 'string',
  );
  // The typed characters. A ref, because they are never rendered, and two fingers may type before the next
  // render.
  const typed = useRef(value);
  const isFocused = useRef(false);
  const frame = useRef<View>(null);
  const size = useRef({ width: 0, height: 0 });
  const announcing = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isSystemKeyboardUp = useKeyboard() > 0;

  const change = (characters: readonly string[]) => {
    typed.current = characters;
    emit(keyName, characters);
    onChangeText?.(characters.join(''));
  };
  const add = (character: string) => {
    const text = [...typed.current, character].join('');
    change([...(regs ? regs(text) : text)]);
  };
  const remove = () => {
    if (typed.current.length) change(typed.current.slice(0, -1));
  };
  const clear = () => {
    if (typed.current.length) change([]);
  };

  const focus = () => {
    // Called even if no system keyboard seems to be open, because browsers don't report theirs.
    Keyboard.dismiss();
    if (isSystemKeyboardUp) return;
    isFocused.current = true;
    onFocus?.();
    clearTimeout(announcing.current);
    announcing.current = setTimeout(() => {
      const { width, height } = size.current;
      const screenY = Dimensions.get('window').height - height;
      emit('_keyboardDidShow', {
        endCoordinates: { screenX: 0, screenY, width, height: 285 },
        isLoadKeyBoard: true,
      });
    }, ANNOUNCE_AFTER);
  };
  const blur = () => {
    clearTimeout(announcing.current);
    isFocused.current = false;
    setPage(keyboardType);
    onBlur?.();
    emit('_keyboardDidHide');
  };
  useImperativeHandle(ref, () => ({ clear, focus, blur, isFocused: () => isFocused.current }));

  const start = useEffectEvent(() => {
    if (autoFocus) focus();
  });
  const typePhysically = useEffectEvent((key: string) => {
    // While a window covers this keyboard, key presses on a computer belong to that window.
    if (!isFocused.current || !isReachable(frame.current)) return false;
    if (key === 'Backspace') remove();
    else if (key.length === 1) add(key);
    else return false;
    return true;
  });
  useEffect(() => {
    start();
    const stopListening = onPhysicalKey(typePhysically);
    return () => {
      stopListening();
      clearTimeout(announcing.current);
    };
  }, []);

  const actions: Record<FunctionKey, () => void> = {
    space: () => add(' '),
    delete: remove,
    shift: () => {
      const other = page === 'string' ? 'upString' : 'string';
      setPage(other);
      setLetters(other);
    },
    letters: () => setPage(letters),
    number: () => setPage('number'),
    symbol: () => setPage('symbol'),
  };

  const isUpperCase = page === 'upString';
  const isLetters = page === 'string' || isUpperCase;

  return (
    <View
      ref={frame}
      onLayout={({ nativeEvent }) => {
        size.current = nativeEvent.layout;
      }}
      style={styles.keyboard}
    >
      {pages[page].map((row, rowIndex) => (
        <View key={rowIndex} style={styles.row}>
          {row.map((key, index) => {
            if ('does' in key) {
              const { does } = key;
              const isNarrow = isLetters && (does === 'shift' || does === 'delete');
              const isShared = does === 'space' || page === 'number';
              return (
                <KeyboardKey
                  key={does}
                  label={LABELS[does]}
                  onDown={actions[does]}
                  onHold={does === 'delete' ? clear : undefined}
                  style={!isShared && (isNarrow ? styles.narrow : styles.wide)}
                >
                  <FunctionKeyFace name={does} isUpperCase={isUpperCase} pictures={imageArr} />
                </KeyboardKey>
              );
            }
            // The second row of letters is one key shorter, so the touch areas of its outer keys are widened
            // to reach the keyboard's edges.
            const isShort = isLetters && rowIndex === 1;
            const isFirst = isShort && index === 0;
            const isLast = isShort && index === row.length - 1;
            return (
              <KeyboardKey
                key={key.character}
                label={key.character}
                character={key.character}
                onDown={() => add(key.character)}
                style={[isFirst && styles.first, isLast && styles.last]}
              />
            );
          })}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  keyboard: {
    width: CommonSize.srcWidth,
    minHeight: 240,
    paddingHorizontal: 3,
    backgroundColor: '#E3E5EC',
  },
  row: { flexDirection: 'row', flexGrow: 1, flexBasis: 0 },
  first: { flexGrow: 0, flexBasis: '15%', paddingLeft: '5.8%' },
  last: { flexGrow: 0, flexBasis: '15%', paddingRight: '5.8%' },
  narrow: { flexGrow: 0, flexBasis: unit(85) + 6 },
  wide: { flexGrow: 0, flexBasis: unit(120) + 6 },
});
