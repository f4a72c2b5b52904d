// The linter's rules of our own; oxlint.config.mjs switches them on.
import { dirname, join, sep } from 'node:path';

const TEXTS = ['Text', 'GradientText'];

/** Whether a text is drawn here whichever way the conditions fall. */
function hasText(node) {
  switch (node.type) {
    case 'JSXElement':
      return TEXTS.includes(node.openingElement.name.name) || node.children.some(hasText);
    case 'JSXFragment':
      return node.children.some(hasText);
    case 'JSXExpressionContainer':
      return hasText(node.expression);
    case 'ConditionalExpression':
      return hasText(node.consequent) && hasText(node.alternate);
    default:
      return false;
  }
}

/** `label={isJudged ? verdict : undefined}` leaves the name to a text. */
const mayBeMissing = (value) =>
  value?.name === 'undefined' ||
  (value?.type === 'ConditionalExpression' &&
    [value.consequent, value.alternate].some(mayBeMissing));

const isLabel = ({ name, value }) => name?.name === 'label' && !mayBeMissing(value?.expression);

const namedPressable = {
  create: (context) => ({
    JSXElement(element) {
      const { name, attributes } = element.openingElement;
      if (name.name !== 'Pressable' || attributes.some(isLabel) || hasText(element)) return;
      context.report({
        node: name,
        message: 'Give it a `label` or a `Text`. What is no control is a `TapSurface`.',
      });
    },
  }),
};

const FEATURES = `${sep}src${sep}features${sep}`;

/** The group and the feature that a file belongs to. */
const featureOf = (file) => file.split(FEATURES)[1]?.split(sep).slice(0, 2).join(sep);

/** The order of the groups is held by the names of imports: a relative one would slip past it. */
const namedFeatures = {
  create: (context) => ({
    ImportDeclaration({ source }) {
      const own = featureOf(context.filename);
      if (!own || !source.value.startsWith('.')) return;
      const other = featureOf(join(dirname(context.filename), source.value));
      if (!other || other === own || own.startsWith('debug')) return;
      context.report({ node: source, message: 'Import other features by "#/features/…".' });
    },
  }),
};

export default {
  meta: { name: 'app' },
  rules: { 'named-pressable': namedPressable, 'named-features': namedFeatures },
};
