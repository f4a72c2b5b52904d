import { useRoute } from '@react-navigation/native';
import { useEffect, type ComponentType } from 'react';

import type { RouteName } from '#/constants/route-names';
import { openLearnHome, type ParamsOf } from '#/services/navigation';

type Params<Name extends RouteName> = NonNullable<ParamsOf<Name>>;

export type Needed<Name extends RouteName> = readonly (keyof Params<Name>)[];

/**
 * The props of a screen: the parameters of its route. Those that the screen needs are always set, and the
 * others are as the route declares them. If the screen needs none, all are optional.
 */
export type ScreenProps<
  Name extends RouteName,
  Needs extends Needed<Name>,
> = Needs extends readonly []
  ? Partial<Params<Name>>
  : Params<Name> & { [Need in Needs[number]]-?: NonNullable<Params<Name>[Need]> };

/**
 * Leads the learner home. Rendered instead of a screen that has nothing to show, for example because a
 * campaign has opened it without parameters.
 */
export function LeadHome() {
  useEffect(openLearnHome, []);
  return null;
}

/**
 * Makes a screen that gets the parameters of its route as props. If a parameter that the screen `needs` is
 * missing, the learner is led home, because a campaign can open any route without parameters.
 */
export function screen<Name extends RouteName, const Needs extends Needed<Name> = []>(
  name: Name,
  Content: ComponentType<ScreenProps<Name, Needs>>,
  needs?: Needs,
) {
  function Screen() {
    const params = (useRoute().params ?? {}) as Partial<Params<Name>>;
    const isGiven = (need: keyof Params<Name>) => (params[need] ?? '') !== '';
    if (needs && !needs.every(isGiven)) return <LeadHome />;
    return <Content {...(params as ScreenProps<Name, Needs>)} />;
  }
  Screen.displayName = name;
  return Screen;
}
