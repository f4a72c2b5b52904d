import { useRoute } from '@react-navigation/native';

/** What a lesson hands to a step's screen. A campaign opens the same screen without any of it. */
export const useStepParams = <Params>() => (useRoute().params ?? {}) as Partial<Params>;
