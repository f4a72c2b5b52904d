import { createAction, type Draft } from '@reduxjs/toolkit';

type FieldsPayload<Slice, Field extends keyof Slice> =
  { data?: Partial<Pick<Slice, Field>> } | undefined;

/** The creator of an action that sets fields of a slice: `{ data: { isModalShow: true } }`. */
export const fieldAction = <Slice, Field extends keyof Slice>(type: string) =>
  createAction<FieldsPayload<Slice, Field>>(type);

/**
 * What a slice does with such actions: `const take = takeFields(initialState)`, then
 * `.addCase(updateModal, take('isModalShow'))`. A field that the payload lacks gets its initial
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
