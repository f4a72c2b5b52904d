import type { World } from '../read-world';
import type { PlayerAction, PlayerInput } from '../records';

/**
 * Returns which input of the player's state machine an action sets, and its new value. Triggers have no
 * value.
 */
export function inputFor(
  { input, characterConfig }: Pick<World, 'input' | 'characterConfig'>,
  action: PlayerAction,
  flag = false,
): { name: string; value?: boolean | number } | undefined {
  const setting = characterConfig[action];
  const { name, value } = typeof setting === 'object' ? setting : { name: setting };
  const known = input.find((each: PlayerInput) => each.name === name);
  switch (known?.type) {
    case 'trigger':
      return { name: known.name };
    case 'boolean':
      return { name: known.name, value: value || flag };
    case 'number':
      return value === undefined ? undefined : { name: known.name, value };
    default:
      return undefined;
  }
}
