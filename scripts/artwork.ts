import { mkdirSync, writeFileSync } from 'node:fs';
import path from 'node:path';

import { chromium } from '@playwright/test';

import { APP_VARIANTS } from '../src/shared/edition/appVariants';
import { brandMetaFor } from '../src/shared/edition/brands';
import type { Flavor } from '../src/shared/edition/editions';
import { findChromium } from './chromium';
import { letter } from './lettering';

/**
 * Draws every icon, splash picture and logo of the editions: `npx tsx scripts/artwork.ts`.
 * One family: a line drawing for each flavour on the colour of the edition, and lettering of the same stroke.
 */

const INK = '#1F2937';
/** On a 48 by 48 grid; `dot` is filled, the rest is drawn with the common stroke. */
const MARKS: Record<Flavor, { line: string; dots: [number, number][] }> = {
  // A road between two places.
  umbrella: {
    line: 'M15 34 H29 A5 5 0 0 0 29 24 H19 A5 5 0 0 1 19 14 H33',
    dots: [
      [14, 34],
      [34, 14],
    ],
  },
  // A steering wheel.
  pro: { line: 'M24 12 a12 12 0 1 0 0.01 0 M12.4 21.5 H35.6 M24 24.5 V36', dots: [[24, 23.6]] },
  // An open book.
  aula: {
    line: 'M24 17 C21 14 16 13.5 11.5 14.5 V32.5 C16 31.5 21 32 24 35 C27 32 32 31.5 36.5 32.5 V14.5 C32 13.5 27 14 24 17 V35',
    dots: [],
  },
  // Figures that rise.
  finance: { line: 'M14 35 V28 M24 35 V21 M34 35 V14', dots: [] },
};

const mark = (flavor: Flavor, color: string) => {
  const { line, dots } = MARKS[flavor];
  const circles = dots.map(([x, y]) => `<circle cx="${x}" cy="${y}" r="3.6" fill="${color}"/>`).join('');
  return `<path d="${line}" fill="none" stroke="${color}" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"/>${circles}`;
};

const svg = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="100%" height="100%">${content}</svg>`;

/** White on every colour but the light one. */
const on = (color: string) => (color === '#CEC800' ? INK : '#FFFFFF');

const tile = (flavor: Flavor, color: string, size = 48, radius = 11) =>
  `<svg width="${size}" height="${size}" viewBox="0 0 48 48"><rect width="48" height="48" rx="${radius}" fill="${color}"/>${mark(flavor, on(color))}</svg>`;

/** A word in the family's lettering; gives its drawing and its width. */
function word(text: string, color: string) {
  let x = 1.4;
  const strokes: string[] = [];
  for (const char of text) {
    if (char === ' ') {
      x += 5.5;
      continue;
    }
    const { line, width } = letter(char);
    strokes.push(`<path transform="translate(${x} 0)" d="${line}"/>`);
    x += width + 4;
  }
  const drawing = `<g fill="none" stroke="${color}" stroke-width="2.5" stroke-linecap="round" stroke-linejoin="round">${strokes.join('')}</g>`;
  return { drawing, width: x - 4 + 1.4 };
}

/** The tile of an edition and its name beside it. */
function logo(flavor: Flavor, color: string, name: string) {
  const { drawing, width } = word(name, INK);
  const content = `${tile(flavor, color, 36)}<g transform="translate(46 4.5)">${drawing}</g>`;
  return { width: 46 + width, height: 36, content };
}

interface Picture {
  file: string;
  /** Pixels. */
  width: number;
  height: number;
  svg: string;
  /** The picture is kept as text in a module, under this name. */
  module?: string;
}

const pictures: Picture[] = [];
const draw = (file: string, width: number, from: { width: number; height: number; content: string }) =>
  pictures.push({
    file,
    width: Math.round(width),
    height: Math.round((width * from.height) / from.width),
    svg: svg(from.width, from.height, from.content),
  });
const keepAsText = (
  name: string,
  width: number,
  from: { width: number; height: number; content: string },
) => {
  draw(`assets/images/${name}.ts`, width, from);
  pictures.at(-1)!.module = name;
};

for (const [variant, [brand, flavor]] of Object.entries(APP_VARIANTS)) {
  const { color, displayName } = brandMetaFor(brand).variants[flavor]!;
  const icon = { width: 48, height: 48, content: tile(flavor, color, 48, 0) };
  // Launchers cut the outer third of an adaptive icon away.
  const adaptive = {
    width: 72,
    height: 72,
    content: `<g transform="translate(12 12)">${mark(flavor, on(color))}</g>`,
  };
  draw(`assets/icons/${variant}.png`, 1024, icon);
  draw(`assets/icons/${variant}-adaptive.png`, 512, adaptive);
  draw(`assets/icons/${variant}-splash.png`, 400, { width: 48, height: 48, content: tile(flavor, color) });
  draw(`assets/images/logo-${variant}.png`, 720, logo(flavor, color, displayName));
}

const KOVRI_BLUE = '#004B93';
draw('assets/images/logo.png', 540, logo('umbrella', KOVRI_BLUE, 'Kovri'));
draw('assets/images/notification-icon.png', 96, {
  width: 36,
  height: 36,
  content: `<g transform="translate(-6 -6)">${mark('umbrella', '#FFFFFF')}</g>`,
});
keepAsText('VELMO_B64', 460, logo('umbrella', KOVRI_BLUE, 'Velmo'));
keepAsText('KOVRI_AZUL_B64', 460, logo('umbrella', KOVRI_BLUE, 'Kovri'));

const profiles = { BUSINESS: 'umbrella', PRO: 'pro', CLASS: 'aula', FINANCE: 'finance' } as const;
for (const [name, flavor] of Object.entries(profiles)) {
  const { color } = brandMetaFor('tesk').variants[flavor]!;
  const content = `<rect width="64" height="36" rx="9" fill="${color}"/><svg x="14" width="36" height="36" viewBox="4 4 40 40">${mark(flavor, on(color))}</svg>`;
  keepAsText(`LOGO_${name}_B64`, 192, { width: 64, height: 36, content });
}

// Shown beside a digital identity card whose signature was proved: a plain shield, and who proved it.
const SHIELD = 'M30 4 L54 12 V34 C54 50 43 60 30 66 C17 60 6 50 6 34 V12 Z M19 35 L27 43 L42 27';
draw('assets/images/logo-policia-nacional.png', 960, {
  width: 160,
  height: 71.5,
  content: `<path d="${SHIELD}" fill="none" stroke="#FFFFFF" stroke-width="3.5" stroke-linecap="round" stroke-linejoin="round"/>
    <g transform="translate(66 9)">${word('Policía', '#FFFFFF').drawing}</g>
    <g transform="translate(66 37)">${word('Nacional', '#FFFFFF').drawing}</g>`,
});

async function render() {
  const browser = await chromium.launch({ executablePath: findChromium() });
  const page = await browser.newPage();
  for (const picture of pictures) {
    await page.setViewportSize({ width: picture.width, height: picture.height });
    await page.setContent(`<style>body{margin:0}svg{display:block}</style>${picture.svg}`);
    const png = await page.screenshot({ omitBackground: true });
    mkdirSync(path.dirname(picture.file), { recursive: true });
    writeFileSync(
      picture.file,
      picture.module ? `export const ${picture.module} =\n  '${png.toString('base64')}';\n` : png,
    );
    console.log(`${picture.file} ${Math.ceil(png.length / 1024)} kB`);
  }
  await browser.close();
}

void render();
