/**
 * Builds the SVG markup of each picture from strings, once, when the module loads. Two wrappers
 * set the canvas: one centres the origin for signs, the other puts it in the top left corner for
 * roads. Small helpers return bare fragments without a canvas, so they can be joined, repeated or
 * nested before a wrapper closes them into a complete image. The finished images end up in one
 * record, whose keys are the names that the question texts use. Later elements paint over earlier
 * ones, so backgrounds and borders come before symbols.
 */
const ROJO = '#c8102e';
const AZUL = '#0a5ca8';
const NEGRO = '#1b1b1b';

/** A sign, drawn in a square of 200 around its middle. */
const senal = (dibujo: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-110 -110 220 220" width="440" height="440">${dibujo}</svg>`;

/** A piece of road seen from above, 320 wide and 200 high. */
const calle = (dibujo: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 320 200" width="960" height="600"><rect width="320" height="200" rx="10" fill="#a9cf9a"/>${dibujo}</svg>`;

/**
 * The ring is stroked on its centre line, so a radius of 86 with a width of 26 covers 73 to 99
 * units from the middle. The white disc of 100 shows as a thin rim outside it, and a symbol has to
 * fit within 73 units to stay clear of the red.
 */
const prohibicion = (dibujo: string) =>
  senal(
    `<circle r="100" fill="#fff"/><circle r="86" fill="#fff" stroke="${ROJO}" stroke-width="26"/>${dibujo}`,
  );

/**
 * The triangle points upwards, with its tip at y -92 and its base at y 82. Half of the 22 unit
 * stroke falls inside the outline, so the room for a symbol is smaller than the corners suggest
 * and lies low in the square.
 */
const peligro = (dibujo: string) =>
  senal(
    `<path d="M0-92 100 82H-100Z" fill="#fff" stroke="${ROJO}" stroke-width="22" stroke-linejoin="round"/>${dibujo}`,
  );

/**
 * Gives the corner list that a polygon's points attribute expects. The radius reaches the corners,
 * not the flat sides: with 106 the sides lie about 97.9 from the middle. The stop sign stacks a
 * white one of 106 under a red one of 98 to get its border.
 */
const octogono = (radio: number) =>
  Array.from({ length: 8 }, (_, i) => {
    // Corners are 45 degrees apart, and the half step turns the figure by 22.5 degrees so that it
    // rests on a flat side instead of a corner.
    const angulo = ((i + 0.5) * Math.PI) / 4;
    // For a radius of 106 the first corner comes out as 97.9,40.6. One decimal keeps the markup
    // short.
    return `${(radio * Math.cos(angulo)).toFixed(1)},${(radio * Math.sin(angulo)).toFixed(1)}`;
  }).join(' ');

/**
 * An SVG text is placed by its baseline, so y 0 would leave the letters sitting above the middle.
 * Moving the baseline down by 0.35 of the font size centres capitals and digits by eye: size 58
 * gives y 20.3 and size 92 gives 32.2.
 */
const letras = (texto: string, alto: number, color: string) =>
  `<text text-anchor="middle" y="${alto * 0.35}" font-family="Arial, Helvetica, sans-serif" font-weight="700" font-size="${alto}" fill="${color}">${texto}</text>`;

/** A car from above with its front upwards, turned and put in its place. */
const coche = (x: number, y: number, giro: number, color: string) =>
  `<g transform="translate(${x} ${y}) rotate(${giro})"><rect x="-11" y="-20" width="22" height="40" rx="7" fill="${color}"/><path d="M-8-8Q0-13 8-8L7-1H-7Z" fill="#dff1ff"/><path d="M-7 10H7L8 15Q0 18-8 15Z" fill="#dff1ff"/><rect x="-9" y="-20" width="5" height="3" rx="1.5" fill="#fff6c2"/><rect x="4" y="-20" width="5" height="3" rx="1.5" fill="#fff6c2"/></g>`;

/**
 * Drawn with the cab upwards, from y -40 to 41, and then turned clockwise by the given degrees.
 * Rotation is applied before the move, so x and y stay the place of the truck's own origin. At x
 * 218 with a turn of 90 it faces right and reaches from 177 to 258.
 */
const camion = (x: number, y: number, giro: number) =>
  `<g transform="translate(${x} ${y}) rotate(${giro})"><rect x="-13" y="-40" width="26" height="20" rx="5" fill="#475569"/><rect x="-10" y="-37" width="20" height="6" rx="2" fill="#dff1ff"/><rect x="-14" y="-17" width="28" height="58" rx="3" fill="#f1f5f9" stroke="#94a3b8"/></g>`;

/**
 * A car seen head-on, 44 units wide. The body takes the group's fill while windscreen and lamps
 * set their own white. Placed at -26 and 26, two of them leave a gap of 8 units, and enlarged by
 * 1.2 they still fit inside the red ring.
 */
const frente = (x: number, color: string) =>
  `<g transform="translate(${x} 4)" fill="${color}"><path d="M-17-20Q-15-26-10-26H10Q15-26 17-20L22-3V20H13V13H-13V20H-22V-3Z"/><path d="M-13-18H13L16-5H-16Z" fill="#fff"/><circle cx="-15" cy="4" r="4" fill="#fff"/><circle cx="15" cy="4" r="4" fill="#fff"/></g>`;

/**
 * One curved arrow, as a stroked arc plus a filled head that share the same transform and so turn
 * together. The turn is around a point 24 units below the middle, where the triangle is wider;
 * calls with 0, 120 and 240 degrees close the ring.
 */
const flecha = (giro: number) =>
  `<path transform="translate(0 24) rotate(${giro})" d="M-23 19A32 32 0 0 1-23-22" fill="none" stroke="${NEGRO}" stroke-width="10"/><path transform="translate(0 24) rotate(${giro})" d="M-34-19-13-36-12-11Z" fill="${NEGRO}"/>`;

/**
 * Shared by the road scenes, so that the surface of a roundabout merges with the roads that lead
 * into it without a visible seam.
 */
const ASFALTO = '#5b6470';
/**
 * A run of attributes, not a value: it goes straight inside a path tag, and a scene adds its own
 * dash pattern after it when the line must be broken.
 */
const MARCA = 'stroke="#fff" stroke-width="3"';

/** The pictures of the questions, by name. */
export const DIBUJOS: Record<string, string> = {
  stop: senal(
    `<polygon points="${octogono(106)}" fill="#fff"/><polygon points="${octogono(98)}" fill="${ROJO}"/>${letras('STOP', 58, '#fff')}`,
  ),
  ceda: senal(
    `<path d="M0 92 100-82H-100Z" fill="#fff" stroke="${ROJO}" stroke-width="24" stroke-linejoin="round"/>`,
  ),
  'entrada-prohibida': senal(
    `<circle r="100" fill="#fff"/><circle r="96" fill="${ROJO}"/><rect x="-70" y="-17" width="140" height="34" fill="#fff"/>`,
  ),
  prioridad: senal(
    `<g transform="rotate(45)"><rect x="-74" y="-74" width="148" height="148" rx="9" fill="#fff" stroke="${NEGRO}" stroke-width="3"/><rect x="-50" y="-50" width="100" height="100" rx="4" fill="#ffc72c" stroke="${NEGRO}" stroke-width="3"/></g>`,
  ),
  curva: peligro(
    `<path d="M-15 60V26Q-15 8 4 8" fill="none" stroke="${NEGRO}" stroke-width="14"/><path d="M2-10 28 8 2 26Z" fill="${NEGRO}"/>`,
  ),
  'peligro-glorieta': peligro(flecha(0) + flecha(120) + flecha(240)),
  'velocidad-50': prohibicion(letras('50', 92, NEGRO)),
  'adelantamiento-prohibido': prohibicion(
    `<g transform="scale(1.2)">${frente(-26, ROJO)}${frente(26, NEGRO)}</g>`,
  ),
  'estacionamiento-prohibido': senal(
    `<circle r="100" fill="#fff"/><circle r="86" fill="${AZUL}" stroke="${ROJO}" stroke-width="22"/><path d="M-55-55 55 55" stroke="${ROJO}" stroke-width="22"/>`,
  ),
  'semaforo-ambar': senal(
    `<rect x="-42" y="-106" width="84" height="212" rx="20" fill="${NEGRO}"/><circle cy="-66" r="27" fill="#4a1c20"/><circle r="33" fill="#ffb000" opacity=".35"/><circle r="27" fill="#ffb000"/><circle cy="66" r="27" fill="#153d24"/>`,
  ),
  cruce: calle(
    `<path d="M0 66H320V134H0ZM126 0H194V200H126Z" fill="${ASFALTO}"/><path d="M0 100H118M202 100H320M160 0V58M160 142V200" ${MARCA} stroke-dasharray="12 9"/>${coche(177, 164, 0, '#2563eb')}${coche(236, 83, -90, '#dc2626')}`,
  ),
  glorieta: calle(
    `<path d="M0 64H320V116H0ZM134 0H186V200H134Z" fill="${ASFALTO}"/><circle cx="160" cy="90" r="62" fill="${ASFALTO}"/><circle cx="160" cy="90" r="24" fill="#7fb46d" stroke="#e2e8f0" stroke-width="4"/><path d="M163 150H184" ${MARCA} stroke-dasharray="6 4"/><path d="M0 90H88M232 90H320M160 0V22M160 158V200" ${MARCA}/>${coche(174, 176, 0, '#2563eb')}${coche(127, 119, 132, '#dc2626')}`,
  ),
  'linea-continua': calle(
    `<path d="M0 54H320V146H0Z" fill="${ASFALTO}"/><path d="M0 60H320M0 140H320" ${MARCA}/><path d="M0 100H320" ${MARCA}/>${camion(218, 121, 90)}${coche(104, 121, 90, '#2563eb')}`,
  ),
};
