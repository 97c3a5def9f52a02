import type { CDPSession } from '@playwright/test';

const CONTROLES =
  /^(button|link|tab|checkbox|radio|switch|textbox|searchbox|combobox|slider|spinbutton|option|menuitem)$/;

/** An icon's glyph is a character too, but nothing that can be said. */
const SE_DICE = /[\p{L}\p{N}]/u;

/** The markup of each control for which the browser's accessibility tree has no name. */
export async function controlesMudos(browser: CDPSession) {
  const { nodes } = await browser.send('Accessibility.getFullAXTree');
  const porId = new Map(nodes.map((node) => [node.nodeId, node]));
  type Nodo = (typeof nodes)[number];

  const tieneNombre = (node: Nodo) => SE_DICE.test(node.name?.value ?? '');
  const tieneTexto = (node?: Nodo): boolean =>
    !!node && (tieneNombre(node) || (node.childIds ?? []).some((id) => tieneTexto(porId.get(id))));
  const esMudo = (node: Nodo) =>
    CONTROLES.test(node.role?.value)
      ? !tieneNombre(node)
      : // A `Pressable` without a role takes the focus all the same, and a phone reads out its texts.
        node.properties?.some(({ name, value }) => name === 'focusable' && value.value) && !tieneTexto(node);

  return Promise.all(
    nodes
      .filter((node) => !node.ignored && esMudo(node))
      .map(async ({ backendDOMNodeId: backendNodeId }) => {
        const { outerHTML } = await browser.send('DOM.getOuterHTML', { backendNodeId });
        return outerHTML.replace(/ (class|style)="[^"]*"/g, '').slice(0, 300);
      }),
  );
}
