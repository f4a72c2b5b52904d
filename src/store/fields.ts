import { createAction, type Draft } from '@reduxjs/toolkit';

type FieldsPayload<Slice, Field extends keyof Slice> =
  { data?: Partial<Pick<Slice, Field>> } | undefined;

/** Makes an action creator that sets fields of a slice: `updateModal({ data: { isModalShow: true } })`. */
export const fieldAction = <Slice, Field extends keyof Slice>(type: string) =>
  createAction<FieldsPayload<Slice, Field>>(type);

/**
 * Makes the reducers for the actions of `fieldAction`: `const take = takeFields(initialState)`, then
 * `.addCase(updateModal, take('isModalShow'))`. A field that the payload lacks is reset to its initial
 * value.
 */
export const takeFields =
  <Slice extends object>(initial: Slice) =>
  <Field extends keyof Slice>(...fields: Field[]) =>
  (state: Draft<Slice>, { payload }: { payload: FieldsPayload<Slice, Field> }) => {
    for (const field of fields) {
      Object.assign(state, { [field]: payload?.data?.[field] ?? initial[field] });
    }
  };
