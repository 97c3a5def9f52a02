import path from 'node:path';

import { ESLintUtils } from '@typescript-eslint/utils';
import ts from 'typescript';

const HALF = /\/native-safe\/[^/]+\/index(\.\w+)?\.tsx?$/;

/** A device service has a half for the phone and one for the browser, and both offer what its `types.ts` says. */
export default {
  meta: { type: 'problem', schema: [] },
  create(context) {
    if (!HALF.test(context.filename)) return {};
    const { program } = ESLintUtils.getParserServices(context);
    const checker = program.getTypeChecker();
    const folder = path.dirname(context.filename);
    const find = (name) =>
      ['.ts', '.tsx'].map((end) => program.getSourceFile(path.join(folder, name + end))).find(Boolean);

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
    const same = (a, b) => a && b && checker.isTypeAssignableTo(a, b) && checker.isTypeAssignableTo(b, a);

    return {
      Program(node) {
        for (const name of ['types', 'index', 'index.web'])
          if (!find(name)) context.report({ node, message: `This service lacks its ${name}.ts.` });
        const phone = find('index') && valuesOf(find('index'));
        const here = valuesOf(program.getSourceFile(context.filename));
        for (const name of new Set([...(phone?.keys() ?? []), ...here.keys()]))
          if (phone && !same(phone.get(name), here.get(name)))
            context.report({ node, message: `The phone's half and this one differ in "${name}".` });
      },
    };
  },
};
