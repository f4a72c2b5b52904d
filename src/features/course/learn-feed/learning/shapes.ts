import type { Shape } from '#/store/reply-shape';

/** What is inside an exercise is its step's affair: one that can't be drawn can be passed over. */
const exercise: Shape = (v) => v.object({ type: v.optional(v.string()) });

const lessonOf =
  (item: Shape): Shape =>
  (v) =>
    v.object({ data_detail: v.array(v.array(item(v))) });

/** Groups of exercises. */
export const lesson = lessonOf(exercise);

/** Each exercise is a list of its forms. */
export const lessonInForms = lessonOf((v) => v.array(exercise(v)));

export const situationSummary: Shape = (v) => v.object({});

export const branches: Shape = (v) =>
  v.nullish(v.object({ branches: v.optional(v.array(v.object({}))) }));

const id: Shape = (v) => v.union([v.string(), v.number()]);

/** One page of the tutor's home. */
export const situations: Shape = (v) =>
  v.object({
    groups: v.optional(v.array(v.object({ id: id(v) }))),
    topics: v.array(v.object({ id: id(v) })),
  });

export const situation: Shape = (v) =>
  v.object({ tasks: v.optional(v.array(v.object({}))), character: v.optional(v.object({})) });
