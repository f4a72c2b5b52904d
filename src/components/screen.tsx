import { useRoute } from '@react-navigation/native';
import { useEffect, type ComponentType } from 'react';

import type { RouteName } from '#/constants/route-names';
import { openLearnHome, type ParamsOf } from '#/services/navigation';

type Params<Name extends RouteName> = NonNullable<ParamsOf<Name>>;

export type Needed<Name extends RouteName> = readonly (keyof Params<Name>)[];

/** Whoever names what it needs gets the parameters as its route declares them. */
export type ScreenProps<
  Name extends RouteName,
  Needs extends Needed<Name>,
> = Needs extends readonly []
  ? Partial<Params<Name>>
  : Params<Name> & { [Need in Needs[number]]-?: NonNullable<Params<Name>[Need]> };

/** Stands for a screen that a campaign has opened, and that has nothing to show then. */
export function LeadHome() {
  useEffect(openLearnHome, []);
  return null;
}

/**
 * A screen gets the parameters of its route as props. A campaign can open any route by its bare name:
 * where one of those that the screen `needs` is missing, the learner is led home.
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
