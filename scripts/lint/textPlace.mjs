/*
 * Asks the type checker what a child in markup can show, and then whether the nearest element
 * around it takes text. Plain text goes straight to the second question, while an expression is
 * first taken apart into the branches that may be drawn. An element takes text by its name or else
 * by the type of its `children`.
 */
import { ESLintUtils } from '@typescript-eslint/utils';
import ts from 'typescript';

const { StringLike, NumberLike, BigIntLike } = ts.TypeFlags;
const TEXT_ELEMENT = /^(.*Text|TSpan|[a-z].*)$/;

const partsOf = (type) => (type.isUnion() ? type.types : [type]);
/** Whether a type is that of any child whatever, as `children` has it. */
const isNode = (type) => partsOf(type).some((part) => part.symbol?.name === 'ReactPortal');

/**
 * A text or a figure outside a text element ends a native app, and `{list.length && <Row/>}` shows a lonely 0.
 * What a component does with a text that it takes as such is its own affair.
 */
export default {
  meta: {
    type: 'problem',
    schema: [],
    messages: {
      place: 'A text or a figure belongs into a text element.',
      zero: 'This condition can show 0 or an empty text: compare it first.',
    },
  },
  create(context) {
    const services = ESLintUtils.getParserServices(context);
    const checker = services.program.getTypeChecker();
    const shows = (node, flags) =>
      partsOf(services.getTypeAtLocation(node)).some((part) => part.flags & flags);

    function takesText(element) {
      const { name } = element.openingElement;
      // `Animated.Text` is judged by its last part, `Text`.
      if (TEXT_ELEMENT.test((name.property ?? name).name)) return true;
      const signature = checker.getResolvedSignature(
        services.esTreeNodeToTSNodeMap.get(element.openingElement),
      );
      const props = signature?.parameters[0] && checker.getTypeOfSymbol(signature.parameters[0]);
      const children = props && checker.getPropertyOfType(props, 'children');
      // A component whose `children` is a string takes text; one that accepts any node, or no
      // children, does not.
      return Boolean(children) && !isNode(checker.getTypeOfSymbol(children));
    }

    // Fragments are climbed through, as they are no element. Without any element around it, a text
    // counts as misplaced.
    function inText(node) {
      let holder = node.parent;
      while (holder && holder.type !== 'JSXElement') holder = holder.parent;
      return holder ? takesText(holder) : false;
    }

    // `node` goes down into the branches while `place` stays at the braces, from where the search
    // for the element starts.
    function look(node, place) {
      if (node.type === 'ConditionalExpression') {
        look(node.consequent, place);
        look(node.alternate, place);
      } else if (node.type === 'LogicalExpression' && node.operator === '&&') {
        const figures = NumberLike | BigIntLike;
        let left = node.left;
        while (left.type === 'LogicalExpression' && left.operator === '&&') left = left.right;
        // A 0 shows even inside a text element, but an empty text does no harm there.
        if (shows(left, figures) || (shows(left, StringLike) && !inText(place)))
          context.report({ node: left, messageId: 'zero' });
        look(node.right, place);
      } else if (
        shows(node, StringLike | NumberLike | BigIntLike) &&
        !isNode(services.getTypeAtLocation(node)) &&
        !inText(place)
      ) {
        context.report({ node, messageId: 'place' });
      }
    }

    return {
      JSXText(node) {
        if (node.value.trim() && !inText(node)) context.report({ node, messageId: 'place' });
      },
      ':matches(JSXElement, JSXFragment) > JSXExpressionContainer'(node) {
        if (node.expression.type !== 'JSXEmptyExpression') look(node.expression, node);
      },
    };
  },
};
