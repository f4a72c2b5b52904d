import type { World } from '../read-world';
import type { PlayerAction, PlayerInput } from '../records';

/** The input that an action of the player sets, and what it is set to: a trigger to nothing. */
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
