import type { Shape, Valibot } from '#/store/reply-shape';

const records = (v: Valibot) => v.array(v.object({}));

const level: Shape = (v) => v.object({ mission: v.optional(records(v)) });

/** Whoever only asks where the learner stands can do without an answer. */
export const levelList: Shape = (v) =>
  v.nullish(v.object({ levels: v.nullish(v.array(level(v))) }));

export const levelInfo: Shape = (v) => v.nullish(level(v));

export const stageList: Shape = (v) => {
  const list = { stages: v.nullish(records(v)) };
  return v.nullish(v.object({ ...list, data: v.optional(v.object(list)) }));
};
