/*
 * Checks `htmlToParagraphs` with pairs of an HTML text and its expected paragraphs: empty blocks,
 * loosely written tags, lists, table rows and character references.
 */
import { htmlToParagraphs } from './htmlToParagraphs';

// References are decoded once only: an escaped ampersand before "lt;" must not become a bracket.
it.each([
  [' <div> <p></p> </div>', []],
  ['<H2>Uno</H2><p class="a">Dos <b>y</b>&nbsp;  medio< /P >Tres', ['Uno', 'Dos y medio', 'Tres']],
  ['Uno<br>Dos< BR / >Tres\r\nCuatro', ['Uno', 'Dos', 'Tres', 'Cuatro']],
  ['<link rel="a">Fines:<ul><li>Uno<li class="b">Dos</li></ul>', ['Fines:', '• Uno', '• Dos']],
  ['<tr><td>a</td><td>b</td></tr><tr><td>c</td></tr>', ['ab', 'c']],
  ['&lt;b&gt;s&iacute;&lt;/b&gt; &amp;lt;', ['<b>sí</b> &lt;']],
  ['&#233;&#xE9;&#Xe9;&eacute;&Eacute;&#x1F600;', ['ééééÉ😀']],
  [
    '&copy; &AMP; &constructor; &#99999999999; &#x110000;',
    ['&copy; &AMP; &constructor; &#99999999999; &#x110000;'],
  ],
])('%j gives %j', (html, parrafos) => expect(htmlToParagraphs(html)).toEqual(parrafos));
