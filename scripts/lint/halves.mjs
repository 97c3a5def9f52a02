/*
 * Compares the exported values of a platform half with those of the plain file beside it, by type,
 * through the TypeScript checker. A service under native-safe must also have its three files.
 * Names are gathered from both sides, so an export that only one of them has is reported too.
 */
import path from 'node:path';

import { ESLintUtils } from '@typescript-eslint/utils';
import ts from 'typescript';

const SERVICE = /\/native-safe\/[^/]+\/index(\.\w+)?\.tsx?$/;
const OTHER_HALF = /\.(web|e2e|native|ios|android)\.tsx?$/;

/**
 * A device service has a half for the phone and one for the browser, and both offer what its `types.ts` says. Any other
 * file with a half for one platform offers the same there as everywhere.
 */
export default {
  meta: { type: 'problem', schema: [] },
  create(context) {
    const isService = SERVICE.test(context.filename);
    if (!isService && !OTHER_HALF.test(context.filename)) return {};
    const { program } = ESLintUtils.getParserServices(context);
    const checker = program.getTypeChecker();
    // `ask.web.ts` gives `ask`, so the lookup for the phone's half lands on `ask.ts`.
    const [name] = path.basename(context.filename).split('.');
    const find = (half) =>
      ['.ts', '.tsx']
        .map((end) => program.getSourceFile(path.join(path.dirname(context.filename), half + end)))
        .find(Boolean);

    // A re-export is only an alias, so it is followed to its origin before the flags tell values
    // from types.
    function valuesOf(file) {
      const exports = checker.getExportsOfModule(checker.getSymbolAtLocation(file)).map((one) => {
        const origin = one.flags & ts.SymbolFlags.Alias ? checker.getAliasedSymbol(one) : one;
        return [one.name, origin];
      });
      return new Map(
        exports
          .filter(([, symbol]) => symbol.flags & ts.SymbolFlags.Value)
          .map(([name, symbol]) => [name, checker.getTypeOfSymbol(symbol)]),
      );
    }
    // Assignable both ways, so a narrower type on one side counts as a difference, and so does a
    // name missing there.
    const same = (a, b) => a && b && checker.isTypeAssignableTo(a, b) && checker.isTypeAssignableTo(b, a);

    return {
      Program(node) {
        for (const part of isService ? ['types', 'index', 'index.web'] : [])
          if (!find(part)) context.report({ node, message: `This service lacks its ${part}.ts.` });
        // Without a plain file beside this one there is nothing to compare.
        const phone = find(name) && valuesOf(find(name));
        const here = valuesOf(program.getSourceFile(context.filename));
        for (const value of new Set([...(phone?.keys() ?? []), ...here.keys()]))
          if (phone && !same(phone.get(value), here.get(value)))
            context.report({ node, message: `The phone's half and this one differ in "${value}".` });
      },
    };
  },
};
