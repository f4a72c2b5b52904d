import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Text } from '#/components/Text';
import { KeyTouch } from '#/platform/input/key-touch';
import { CommonColors } from '#/theme/colors';

/** Milliseconds after which a touch counts as a long press. Phones use the same time. */
const HOLD_AFTER = 500;

interface Props {
  /** The key's name for screen readers. */
  label: string;
  /** The character that the key types. A function key has an icon as its child instead. */
  character?: string;
  children?: ReactNode;
  onDown: () => void;
  onHold?: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * A key that acts when it is touched, not when it is released. Its touch area reaches to the neighbouring
 * keys, so that no touch falls between two of them.
 */
export function KeyboardKey({ label, character, children, onDown, onHold, style }: Props) {
  const [isDown, setDown] = useState(false);

  const hold = useEffectEvent(() => onHold?.());
  useEffect(() => {
    if (!isDown) return;
    const timer = setTimeout(hold, HOLD_AFTER);
    return () => clearTimeout(timer);
  }, [isDown]);

  return (
    <KeyTouch
      accessible
      accessibilityRole="button"
      accessibilityLabel={label}
      style={[styles.area, style]}
      onDown={() => {
        setDown(true);
        onDown();
      }}
      onUp={() => setDown(false)}
    >
      <View style={[styles.cap, !character && styles.function, isDown && styles.down]}>
        {character ? (
          <Text weight="regular" style={styles.character}>
            {character}
          </Text>
        ) : (
          children
        )}
        {isDown && character && (
          // Shows the character above the key, because the finger covers the key itself.
          <View style={styles.balloon}>
            <Text style={styles.large}>{character}</Text>
          </View>
        )}
      </View>
    </KeyTouch>
  );
}

const styles = StyleSheet.create({
  area: { flexGrow: 1, flexBasis: 0, paddingHorizontal: 3, paddingVertical: 5 },
  cap: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: CommonColors.white,
    boxShadow: `0 1px 0 ${CommonColors.BW25}`,
  },
  function: { backgroundColor: '#BDC5D3' },
  down: { backgroundColor: '#cccccc' },
  character: { fontSize: 24, color: CommonColors.black },
  balloon: {
    position: 'absolute',
    bottom: '108%',
    width: 40,
    height: 54,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: CommonColors.white,
    boxShadow: `0 2px 8px ${CommonColors.BW25}`,
    pointerEvents: 'none',
  },
  large: { fontSize: 34, color: CommonColors.black },
});
