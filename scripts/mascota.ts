/*
 * Builds SVG text from a pose and lets a headless Chromium turn it into pictures. A pose is a
 * handful of angles and choices, which `pumo` sets into the drawing and `shoot` photographs on one
 * page used again and again. The still poses come from a table, those of the clip from `greeting`,
 * one for each frame, and ffmpeg joins them. The output paths are relative to the folder in which
 * the script is started.
 */
import { execFileSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { chromium } from '@playwright/test';

import { findChromium } from './chromium';

/**
 * Draws Pumo, the students' mascot: `npx tsx scripts/mascota.ts`.
 * The pictures always; the greeting clip too when KOVRI_FFMPEG names an ffmpeg with H.264.
 */

const FUR = '#E5A663';
/**
 * Also lies beneath the fur of an arm, 19 wide against 16, which leaves an outline of 1.5 on
 * either side.
 */
const SHADE = '#CC8743';
const CREAM = '#FFF1DC';
const DARK = '#3B2A20';
const SCARF = '#004B93';

interface Pose {
  /** Degrees that each arm is turned away from hanging down. */
  left: number;
  /**
   * Negated when drawn, so that equal numbers mirror each other: 128 on both sides lifts both arms
   * outwards.
   */
  right: number;
  eyes: 'open' | 'closed' | 'happy';
  mouth: 'smile' | 'open';
  /** How far the tip of the tail leans out. */
  tail: number;
  /**
   * Degrees by which the head alone turns about the neck; above 0 is clockwise.
   */
  tilt?: number;
  /**
   * Height above the ground on the grid. The shadow stays below and grows smaller and paler: at 8
   * its half width falls from 46 to 39.6 and its opacity from 0.12 to 0.096.
   */
  lift?: number;
  /**
   * SVG drawn before everything else, so the figure covers it; it does not rise with `lift`.
   */
  behind?: string;
  inRightHand?: string;
}

/** `held` stays upright in the hand, however the arm is turned. */
const arm = (x: number, degrees: number, held = '') =>
  `<g transform="translate(${x} 136) rotate(${degrees})">
    <path d="M0 0V32" stroke="${SHADE}" stroke-width="19" stroke-linecap="round"/>
    <path d="M0 0V32" stroke="${FUR}" stroke-width="16" stroke-linecap="round"/><circle cy="-1" r="9.6" fill="${FUR}"/>
    <g transform="translate(0 36) rotate(${-degrees})">${held}</g>
  </g>`;

/**
 * Everything is placed relative to `x`, so one drawing serves both eyes. The happy curve is pulled
 * 12 upwards into an arch, the closed one 5 downwards into a lid.
 */
const eye = (x: number, eyes: Pose['eyes']) => {
  if (eyes === 'happy')
    return `<path d="M${x - 9} 79q9 -12 18 0" fill="none" stroke="${DARK}" stroke-width="4.5" stroke-linecap="round"/>`;
  if (eyes === 'closed')
    return `<path d="M${x - 8} 77q8 5 16 0" fill="none" stroke="${DARK}" stroke-width="4" stroke-linecap="round"/>`;
  return `<ellipse cx="${x}" cy="76" rx="7.5" ry="9.5" fill="${DARK}"/>
    <circle cx="${x + 2.6}" cy="72.4" r="3" fill="#fff"/><circle cx="${x - 2.4}" cy="80" r="1.4" fill="#fff"/>`;
};

const MOUTHS = {
  smile: `<path d="M88 98q6 7 12 0q6 7 12 0" fill="none" stroke="${DARK}" stroke-width="3.2" stroke-linecap="round" stroke-linejoin="round"/>`,
  open: `<path d="M87 97q13 5 26 0q-1 17 -13 17t-13 -17z" fill="${DARK}"/><path d="M92 110q8 -7 16 0q-3 4 -8 4t-8 -4z" fill="#F0736A"/>`,
};

/**
 * Opposite turns lean the two ears outwards. They are drawn before the head, which overlaps them.
 */
const ear = (x: number, turn: number) =>
  `<g transform="translate(${x} 44) rotate(${turn})">
    <path d="M-17 12C-19 -12 -10 -21 0 -21S19 -12 17 12z" fill="${SHADE}"/>
    <path d="M-9 12C-11 -5 -6 -12 0 -12S11 -5 9 12z" fill="#F6C9A0"/>
  </g>`;

/** On a 200 by 200 grid. */
function pumo({ left, right, eyes, mouth, tail, tilt = 0, lift = 0, behind = '', inRightHand = '' }: Pose) {
  return `${behind}
  <ellipse cx="100" cy="191" rx="${46 - lift * 0.8}" ry="5" fill="#0F172A" opacity="${0.12 - lift * 0.003}"/>
  <g transform="translate(0 ${-lift})">
    <path d="M126 170C152 176 163 158 ${158 + tail} 138" fill="none" stroke="${SHADE}" stroke-width="12" stroke-linecap="round"/>
    <path d="M${161 + tail * 0.8} 146L${158 + tail} 138" fill="none" stroke="${DARK}" stroke-width="12" stroke-linecap="round"/>
    <path d="M66 150C66 124 80 116 100 116S134 124 134 150V166C134 180 122 186 100 186S66 180 66 166z" fill="${FUR}"/>
    <ellipse cx="100" cy="160" rx="22" ry="21" fill="${CREAM}"/>
    <ellipse cx="80" cy="184" rx="16" ry="8.5" fill="${FUR}"/><ellipse cx="120" cy="184" rx="16" ry="8.5" fill="${FUR}"/>
    <path d="M75 183v4M81 183v5M119 183v5M125 183v4" stroke="${SHADE}" stroke-width="2" stroke-linecap="round"/>
    <g transform="rotate(${tilt} 100 118) translate(10 11) scale(0.9)">
      ${ear(60, -24)}${ear(140, 24)}
      <path d="M100 30C136 30 158 50 158 80C158 106 134 122 100 122S42 106 42 80C42 50 64 30 100 30z" fill="${FUR}"/>
      <path d="M100 34v12M90 36v8M110 36v8" stroke="${SHADE}" stroke-width="4" stroke-linecap="round"/>
      <path d="M74 90q-7 10 1 20M126 90q7 10 -1 20" stroke="${SHADE}" stroke-width="6" stroke-linecap="round" fill="none"/>
      <ellipse cx="100" cy="101" rx="26" ry="18" fill="${CREAM}"/>
      <ellipse cx="58" cy="94" rx="8" ry="5" fill="#F0905E" opacity="0.55"/><ellipse cx="142" cy="94" rx="8" ry="5" fill="#F0905E" opacity="0.55"/>
      ${eye(77, eyes)}${eye(123, eyes)}
      <path d="M92 86h16q2 0 1 2l-7 8q-2 2 -4 0l-7 -8q-1 -2 1 -2z" fill="${DARK}"/>
      ${MOUTHS[mouth]}
    </g>
    ${arm(70, left)}${arm(130, -right, inRightHand)}
    <path d="M74 124Q100 140 126 124" fill="none" stroke="${SCARF}" stroke-width="12" stroke-linecap="round"/>
    <g transform="translate(89 136)"><rect width="22" height="24" rx="4" fill="#16A34A" stroke="#fff" stroke-width="2.5"/><path d="M8 6v12h7" fill="none" stroke="#fff" stroke-width="3.6" stroke-linecap="round" stroke-linejoin="round"/></g>
  </g>`;
}

/**
 * Each entry holds x, y, colour and degrees. The rectangle is centred on 0, so it turns about its
 * own middle before it is moved into place.
 */
const confetti = [
  [24, 60, '#6994E8', 20],
  [18, 110, '#16A34A', 60],
  [36, 26, '#FACC15', 45],
  [70, 12, '#F0736A', 10],
  [130, 10, '#16A34A', 70],
  [166, 28, '#6994E8', 30],
  [182, 66, '#FACC15', 15],
  [184, 112, '#F0736A', 50],
]
  .map(
    ([x, y, color, turn]) =>
      `<rect x="-4" y="-2.5" width="8" height="5" rx="1.5" fill="${color}" transform="translate(${x} ${y}) rotate(${turn})"/>`,
  )
  .join('');

/**
 * Drawn around the origin, which `arm` puts at the hand: the tip reaches 46 above it.
 */
const flame = `<path d="M0 -46C4 -34 18 -28 18 -11A18 18 0 0 1 -18 -11C-18 -22 -10 -26 -9 -35C-4 -32 -2 -37 0 -46z" fill="#F97316"/>
  <path d="M1 -27C3 -20 10 -17 10 -7A10 10 0 0 1 -10 -7C-10 -15 -4 -17 1 -27z" fill="#FACC15"/>`;

/**
 * Each key becomes part of a file name: `racha` is written to `pumo-racha.png`.
 */
const POSES: Record<string, Pose> = {
  idle: { left: 12, right: 12, eyes: 'open', mouth: 'smile', tail: 0 },
  celebrar: { left: 128, right: 128, eyes: 'happy', mouth: 'open', tail: 8, lift: 8, behind: confetti },
  racha: { left: 24, right: 110, eyes: 'open', mouth: 'open', tail: 6, tilt: -4, inRightHand: flame },
};

const FRAMES = 75;
const FPS = 25;

/** Three seconds of greeting that begin as they end. */
function greeting(frame: number): Pose {
  // Runs from 0 to 74/75 and never reaches 1, which would repeat the first frame. The sines below
  // make whole turns over that span (1, 2 or 5), and this closes the loop; a broken number of
  // turns would make it jump.
  const t = frame / FRAMES;
  // Stays 0 until t = 0.12, swells to 1 at 0.45 and is back at 0 from 0.78 on, so the clip begins
  // and ends at rest.
  const wave = Math.sin(Math.PI * Math.min(1, Math.max(0, (t - 0.12) / 0.66)));
  // Cut off at 1, so the arm goes up fast and stays there from about t = 0.22 to 0.68. Meanwhile
  // it swings 16 degrees to either side of 138. The blink, at frames 68 to 71, comes when it hangs
  // again.
  const raised = Math.min(1, wave * 2.2);
  return {
    left: 12 + 3 * Math.sin(2 * Math.PI * t),
    right: 12 + raised * (126 + 16 * Math.sin(2 * Math.PI * t * 5)),
    eyes: t > 0.9 && t < 0.95 ? 'closed' : raised > 0.9 ? 'happy' : 'open',
    mouth: raised > 0.6 ? 'open' : 'smile',
    tail: 7 * Math.sin(2 * Math.PI * t * 2),
    tilt: 5 * raised,
    lift: 1.5 + 1.5 * Math.sin(2 * Math.PI * t * 2),
  };
}

async function render() {
  // When no browser is found the path is undefined, and Playwright looks for the one it installed
  // itself.
  const browser = await chromium.launch({ executablePath: findChromium() });
  const page = await browser.newPage();
  // All shots share one page, so each must be awaited before the next begins.
  async function shoot(width: number, height: number, viewBox: string, drawing: string, clear: boolean) {
    await page.setViewportSize({ width, height });
    await page.setContent(
      `<style>body{margin:0}svg{display:block}</style><svg xmlns="http://www.w3.org/2000/svg" viewBox="${viewBox}" width="${width}" height="${height}">${drawing}</svg>`,
    );
    // `clear` leaves out the white page and keeps the PNG transparent. The frames of the clip keep
    // the white, as their video format has no transparency.
    return page.screenshot({ omitBackground: clear });
  }

  mkdirSync('assets/images/pumo', { recursive: true });
  for (const [name, pose] of Object.entries(POSES))
    writeFileSync(
      `assets/images/pumo/pumo-${name}.png`,
      await shoot(360, 360, '0 0 200 200', pumo(pose), true),
    );

  const ffmpeg = process.env.KOVRI_FFMPEG;
  if (ffmpeg) {
    const frames = mkdtempSync(path.join(tmpdir(), 'pumo-'));
    for (let i = 0; i < FRAMES; i++) {
      // 146 by 259.6 has the same shape as 540 by 960, so the drawing fills the frame; starting at
      // -40 leaves room above the head.
      const picture = await shoot(540, 960, '30 -40 146 259.6', pumo(greeting(i)), false);
      // Three digits, as `%03d` expects them below: frame 7 is `007.png`.
      writeFileSync(path.join(frames, `${String(i).padStart(3, '0')}.png`), picture);
    }
    mkdirSync('assets/videos', { recursive: true });
    // `-framerate` must stand before `-i` to set the pace at which the pictures are read.
    const input = ['-framerate', String(FPS), '-i', path.join(frames, '%03d.png')];
    // The filter converts the colours to bt709 and `-colorspace` labels them so; if the two
    // disagreed, players would show other tones. `yuv420p` needs an even width and height, and
    // `+faststart` puts the index first, so playback can begin before the whole file has arrived.
    const h264 = [
      '-vf',
      'scale=out_color_matrix=bt709',
      '-colorspace',
      'bt709',
      '-c:v',
      'libx264',
      '-crf',
      '22',
      '-preset',
      'veryslow',
      '-pix_fmt',
      'yuv420p',
      '-movflags',
      '+faststart',
    ];
    // `-y` replaces an earlier clip without asking.
    execFileSync(ffmpeg, ['-y', '-loglevel', 'error', ...input, ...h264, 'assets/videos/pumo_saludo.mp4']);
    rmSync(frames, { recursive: true });
  }
  await browser.close();
}

void render();
