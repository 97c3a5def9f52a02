import { KovriColors } from '../theme/KovriColors';
import { fontSize, radius, slate, space, tone } from '../theme/tokens';
import type { Pregunta } from './dialogoTipos';

const CSS = `
.kovri-dialog { box-sizing: border-box; width: min(340px, calc(100vw - 48px)); padding: ${space.xl}px;
  border: 0; border-radius: ${radius.l}px; background: ${tone.white}; color: ${tone.ink};
  font: ${fontSize.body}px/22px -apple-system, "Segoe UI", Roboto, Helvetica, Arial, sans-serif;
  box-shadow: 0 16px 48px rgba(15, 23, 42, 0.24); }
.kovri-dialog::backdrop { background: rgba(15, 23, 42, 0.45); }
.kovri-dialog h2 { margin: 0; font-size: ${fontSize.headline}px; line-height: 24px; font-weight: 600; }
.kovri-dialog p { margin: ${space.s}px 0 0; color: ${tone.muted}; white-space: pre-line; }
.kovri-dialog div { display: flex; flex-wrap: wrap; justify-content: flex-end; gap: ${space.s}px;
  margin: ${space.l}px -${space.s}px -${space.s}px 0; }
.kovri-dialog div.stacked { flex-direction: column; align-items: flex-end; gap: 0; }
.kovri-dialog .stacked button { text-align: right; }
.kovri-dialog button { min-height: 44px; padding: 0 ${space.m}px; border: 0; border-radius: ${radius.s}px;
  background: none; color: ${KovriColors.blue}; font: inherit; font-weight: 600; cursor: pointer; }
.kovri-dialog button:hover, .kovri-dialog button:focus-visible { background: ${slate[100]}; outline: none; }
.kovri-dialog button[data-style=cancel] { color: ${tone.muted}; }
.kovri-dialog button[data-style=destructive] { color: ${tone.danger}; }
`;

function element<Name extends keyof HTMLElementTagNameMap>(name: Name, text?: string) {
  const created = document.createElement(name);
  if (text) created.textContent = text;
  return created;
}

/**
 * Asks with the browser's own modal dialog, which lies above every sheet. Answers with the key of the chosen
 * button, or null when dismissed.
 */
export function mostrarDialogo<Clave extends string>({
  title,
  text,
  buttons,
  dismissable = true,
}: Pregunta<Clave>): Promise<Clave | null> {
  return new Promise((resolve) => {
    const dialog = element('dialog');
    const row = element('div');
    dialog.className = 'kovri-dialog';
    // Three answers do not fit a line, and two above one would read as a pair and an odd one.
    if (buttons.length > 2) row.className = 'stacked';
    dialog.setAttribute('role', 'alertdialog');
    dialog.setAttribute('aria-label', title);
    if (text) dialog.setAttribute('aria-description', text);
    dialog.append(element('style', CSS), element('h2', title), ...(text ? [element('p', text)] : []), row);

    // An open sheet calls the focus back to itself and closes on Escape: neither is meant while this is open.
    function isolate(event: Event) {
      // The window itself gets the focus too, when somebody comes back to it.
      if (!(event.target instanceof Node && dialog.contains(event.target))) return;
      event.stopPropagation();
      if (event.type === 'keyup' && (event as KeyboardEvent).key === 'Escape') dismiss();
    }
    const isolated = ['focus', 'keyup'];
    isolated.forEach((name) => window.addEventListener(name, isolate, true));

    function answer(value: Clave | null) {
      isolated.forEach((name) => window.removeEventListener(name, isolate, true));
      // Closing gives the focus back to whatever had it.
      dialog.close();
      dialog.remove();
      resolve(value);
    }
    const dismiss = () => dismissable && answer(null);

    for (const { key, text: label, style = 'default' } of buttons) {
      const button = element('button', label);
      button.type = 'button';
      button.dataset.style = style;
      button.addEventListener('click', () => answer(key));
      row.append(button);
    }
    // The second of two taps was meant for what stood here before.
    dialog.addEventListener('click', (event) => event.detail > 1 && event.stopImmediatePropagation(), true);
    dialog.addEventListener('keydown', (event) => event.key === 'Escape' && event.preventDefault());
    dialog.addEventListener('cancel', (event) => {
      event.preventDefault();
      dismiss();
    });
    // A browser may close it in spite of that: unanswered, it would hold up every later dialog.
    dialog.addEventListener(
      'close',
      () => dialog.isConnected && (dismissable ? answer(null) : dialog.showModal()),
    );
    dialog.addEventListener('click', (event) => {
      if (event.target === dialog && isOutside(dialog, event)) dismiss();
    });
    document.body.append(dialog);
    dialog.showModal();
  });
}

function isOutside(dialog: HTMLElement, { clientX, clientY }: MouseEvent) {
  const { left, right, top, bottom } = dialog.getBoundingClientRect();
  return clientX < left || clientX > right || clientY < top || clientY > bottom;
}
