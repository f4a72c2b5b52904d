/*
 * Shows a box with the current choice and, while it is open, a list of options over the content
 * below. It keeps the choice and the open state itself. The parent learns of them through
 * `onSelect` and `onOpen`, and can close the list through the handle on the ref.
 */
import { useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

export interface DropdownHandle {
  /** Closes the list. Call this when the learner touches something else. */
  handleOutsideClick: () => void;
}

interface Props {
  ref?: Ref<DropdownHandle>;
  title?: string;
  options?: readonly string[];
  defaultOption?: string;
  /**
   * Called at each press on an option, even if that option is already chosen.
   */
  onSelect: (option: string) => void;
  /**
   * Called before the list opens but not when it closes, so a parent can use it to close other
   * dropdowns.
   */
  onOpen?: () => void;
}

/** A dropdown whose list opens over the content below. */
export function Dropdown({ ref, title, options = [], defaultOption, onSelect, onOpen }: Props) {
  const [isOpen, setOpen] = useState(false);
  const [selected, setSelected] = useState<string>();
  // The default counts until the first choice. With a default of "A", choosing "B" shows "B", and
  // a later change of the default has no effect.
  const current = selected ?? defaultOption;

  // The handle can be made once, because React keeps `setOpen` the same. This hook has to stay
  // above the early return for empty options, since React needs the same hooks at each render.
  useImperativeHandle(ref, () => ({ handleOutsideClick: () => setOpen(false) }), []);

  function press() {
    if (!isOpen) onOpen?.();
    setOpen(!isOpen);
  }

  // Closes the list itself, so the parent needn't do so in `onSelect`.
  function select(option: string) {
    setSelected(option);
    setOpen(false);
    onSelect(option);
  }

  // Without options, an empty view keeps the dropdowns beside it in place.
  if (!options.length) return <View style={styles.place} />;

  // The options are also the keys of their rows, so they must differ from each other.
  return (
    <View style={styles.place}>
      <Pressable
        label={`${title ?? ''}: ${current ?? ''}`}
        expanded={isOpen}
        style={styles.box}
        onPress={press}
      >
        <View style={styles.texts}>
          <Text size={11} numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          <Text size={12} weight="semibold" numberOfLines={1}>
            {current ?? 'Select an option'}
          </Text>
        </View>
        <Icon name={isOpen ? 'up' : 'down'} size={ratioW(15)} color={CommonColors.gray11} />
      </Pressable>
      {isOpen && (
        <View style={styles.list}>
          {options.map((option) => (
            <Pressable
              key={option}
              role="radio"
              checked={option === current}
              style={[styles.option, option === current && styles.chosen]}
              onPress={() => select(option)}
            >
              <Text size={13} weight={option === current ? 'semibold' : 'regular'}>
                {option}
              </Text>
            </Pressable>
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * The list is positioned absolutely, so opening it moves nothing. Its top of 54 is the box's
 * height of 50 and a gap of 4, so the two must change together.
 */
const styles = StyleSheet.create({
  place: { flex: 1 },
  box: {
    height: ratioW(50),
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: ratioW(8),
    paddingRight: ratioW(5),
    borderWidth: 1,
    borderColor: CommonColors.borderInput,
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.white,
  },
  texts: { flex: 1 },
  title: { color: CommonColors.text8 },
  list: {
    position: 'absolute',
    top: ratioW(54),
    left: 0,
    right: 0,
    paddingVertical: ratioW(4),
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.white,
    boxShadow: `0 6px 20px ${CommonColors.shadow5}`,
  },
  option: { paddingVertical: ratioW(10), paddingHorizontal: ratioW(8) },
  chosen: { backgroundColor: CommonColors.jade_green3 },
});
