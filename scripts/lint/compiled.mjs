import { transformSync } from '@babel/core';
import compiler from 'babel-plugin-react-compiler';

/** Only a file with markup, or with a call of a hook, can hold something for the compiler. */
const mayHoldReact = ({ filename, sourceCode }) =>
  filename.endsWith('.tsx') || /\buse[A-Z0-9]/.test(sourceCode.text);

/** What the compiler of the build says of each component and hook that it gives up on. */
function failures({ filename, sourceCode }) {
  const events = [];
  const logger = { logEvent: (_file, event) => events.push(event) };
  transformSync(sourceCode.text, {
    filename,
    babelrc: false,
    configFile: false,
    code: false,
    parserOpts: { plugins: filename.endsWith('.tsx') ? ['typescript', 'jsx'] : ['typescript'] },
    plugins: [[compiler, { target: '19', panicThreshold: 'none', logger }]],
  });
  return events.filter(({ kind }) => ['CompileError', 'CompileSkip', 'PipelineError'].includes(kind));
}

/**
 * The React Compiler leaves a component or hook that it does not understand as it is, without a word. Since nobody
 * memoises by hand, that one then draws everything below it anew at each change.
 */
export default {
  meta: {
    type: 'problem',
    schema: [],
    messages: {
      skipped:
        'The React Compiler skips this component or hook: {{reason}}. (A mutation keeps a busy flag; `finally`, ' +
        'and `?.`, `??`, `||` or `? :` inside `try`, belong in a plain function outside.)',
    },
  },
  create: (context) => ({
    Program(program) {
      if (!mayHoldReact(context)) return;
      const told = new Set();
      for (const { detail, fnLoc, reason, data } of failures(context)) {
        // `react-hooks/rules-of-hooks` has said so already.
        if (detail?.category === 'Hooks') continue;
        const place = detail?.primaryLocation?.() ?? detail?.loc;
        const loc = place?.start ?? fnLoc?.start ?? program.loc.start;
        if (told.has(loc.line)) continue;
        told.add(loc.line);
        context.report({ loc, messageId: 'skipped', data: { reason: detail?.reason ?? reason ?? data } });
      }
    },
  }),
};
