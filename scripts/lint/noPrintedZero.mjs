/*
 * Asks the type checker whether the condition before `&&` in markup may be a number, a bigint or a
 * text.
 */
import { ESLintUtils } from '@typescript-eslint/utils';
import ts from 'typescript';

const PRINTED = ts.TypeFlags.NumberLike | ts.TypeFlags.StringLike | ts.TypeFlags.BigIntLike;

/** `{list.length && <Row/>}` prints a 0, and an empty text outside a text element ends a native app. */
export default {
  meta: {
    type: 'problem',
    schema: [],
    messages: { printed: 'This condition can print 0 or an empty text: compare it first.' },
  },
  create(context) {
    const services = ESLintUtils.getParserServices(context);
    return {
      'JSXExpressionContainer > LogicalExpression[operator="&&"]'(node) {
        // The value of an attribute goes to the component and is not printed here.
        if (node.parent.parent.type === 'JSXAttribute') return;
        let left = node.left;
        // `a && n && <Row/>` groups as `(a && n) && <Row/>`, so the last condition is `n`.
        while (left.type === 'LogicalExpression' && left.operator === '&&') left = left.right;
        const type = services.getTypeAtLocation(left);
        const parts = type.isUnion() ? type.types : [type];
        if (parts.some((part) => part.flags & PRINTED)) context.report({ node: left, messageId: 'printed' });
      },
    };
  },
};
