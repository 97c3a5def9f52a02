/*
 * Runs markdownABloques over a table of small texts, each with the exact blocks it should give. P,
 * T and L build the expected paragraph, heading and list item.
 */
import { markdownABloques } from './markdownABloques';

const P = (texto: string) => ({ tipo: 'parrafo', texto });
const T = (texto: string) => ({ tipo: 'titulo', texto });
const L = (texto: string) => ({ tipo: 'lista', texto });

// A marker counts only with a space after it: "#C" and "1.5 km" stay paragraphs. Lines that follow
// each other are joined with a space, while each line of code becomes its own block with its marks
// kept.
it.each([
  ['nothing', null, []],
  ['lines of one paragraph, then another', 'uno\r\ndos  \n\ntres', [P('uno dos'), P('tres')]],
  ['headings', '# A #\n###### B\n#C\n####### D', [T('A'), T('B'), P('#C ####### D')]],
  ['items', '- uno\n  2. dos\n3) tres\n1.5 km', [L('uno'), L('dos'), L('tres'), P('1.5 km')]],
  ['rules', 'a\n---\nb\n ___', [P('a'), P('b')]],
  ['a quote', 'a\n> b', [P('a b')]],
  ['a table', '| A | **B** |\n|:--|--|\n| 1 | |', [P('A · B'), P('1')]],
  ['code', '```js\n# a\n\n  *b* \n```\n*c*', [P('# a'), P('*b*'), P('c')]],
  ['code without an end', '```\n- a', [P('- a')]],
  ['marks', '**Nota**: [aquí](http://x) `y` ~~no~~', [P('Nota: aquí y no')]],
  ['a picture without words', '![](x.png)', []],
  ['marks inside a word, and a tag', 'a_b_c <br> 1 < 2 y 3 > 2', [P('abc  1  2')]],
])('reads %s', (_name, markdown, bloques) => expect(markdownABloques(markdown)).toEqual(bloques));
