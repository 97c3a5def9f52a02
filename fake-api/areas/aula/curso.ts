/** A topic of a course: theory decks, questions, cards, an evaluation, and material to read or watch. */
export interface DemoTema {
  /**
   * Must be unique across all courses: step ids and "tema/…" marks are made from it, and lookups
   * search the topics of every course together.
   */
  id: number;
  nombre: string;
  /**
   * The topic of the question bank that the questions, cards and evaluation draw on. Topics may
   * share one: 303 and 321 both use 13.
   */
  banco: number;
  /**
   * Ids of theory decks. A deck is traced back to its topic through this list, so it should stand
   * in one topic.
   */
  teoria: number[];
  /**
   * When true, the topic gains a fourth step and can no longer be marked as learned by hand.
   */
  evaluacion: boolean;
  videos: { id: number; titulo: string; duracion_seg: number }[];
  /**
   * Each id must have an entry in `ARTICULOS`, or opening the article gives a 404.
   */
  articulos: { id: number; titulo: string }[];
}

/**
 * Unless told otherwise, a topic has a single deck numbered after it: 301 gets 3011. The fields in
 * `mas` replace the defaults, so 302 has exactly the decks 3021 and 3022.
 */
const tema = (id: number, nombre: string, banco: number, mas: Partial<DemoTema> = {}): DemoTema => ({
  id,
  nombre,
  banco,
  teoria: [id * 10 + 1],
  evaluacion: false,
  videos: [],
  articulos: [],
  ...mas,
});

export interface DemoCurso {
  id: number;
  nombre: string;
  /**
   * An id of `CATEGORIAS`, sent to the client as `aula_categoria_id`.
   */
  categoria: number;
  temas: DemoTema[];
}

/**
 * The order of the topics counts: the first one not yet learned is offered as the next.
 */
export const CURSOS: DemoCurso[] = [
  {
    id: 31,
    nombre: 'Teórica del permiso B',
    categoria: 1,
    temas: [
      tema(301, 'La vía y sus usuarios', 11, {
        videos: [{ id: 601, titulo: 'Las partes de la vía en un minuto', duracion_seg: 62 }],
        articulos: [{ id: 701, titulo: 'Bicis y patinetes: cómo convivir' }],
      }),
      tema(302, 'Velocidad y distancias', 12, { teoria: [3021, 3022], evaluacion: true }),
      tema(303, 'Prioridad de paso', 13, {
        evaluacion: true,
        articulos: [{ id: 702, titulo: 'La glorieta, paso a paso' }],
      }),
      tema(304, 'Señales verticales', 14),
      tema(305, 'Marcas viales y semáforos', 15),
      tema(306, 'Alcohol, sueño y medicamentos', 16, { evaluacion: true }),
      tema(307, 'Cinturón, sillas y distracciones', 17),
      tema(308, 'El vehículo y sus papeles', 18),
    ],
  },
  {
    id: 32,
    nombre: 'Teórica del permiso A2',
    categoria: 2,
    temas: [tema(321, 'Prioridad de paso en moto', 13), tema(322, 'Equipamiento y caídas', 17)],
  },
];

/**
 * Slide texts by deck. A deck that belongs to a topic but has no entry here gets two general
 * slides with the topic's name.
 */
const DIAPOSITIVAS: Record<number, string[]> = {
  3011: [
    'La vía es todo el espacio por el que se circula: la calzada, los arcenes, las aceras y las cunetas.',
    '',
    'La calzada es solo la parte por la que circulan los vehículos. Se divide en carriles.',
    'El arcén es la franja a los lados de la calzada. Sirve para emergencias y, fuera de autopistas, para bicicletas.',
  ],
  3021: [
    'Adecuar la velocidad es poder parar siempre dentro de la zona que se ve libre.',
    'Límites de un turismo: 120 km/h en autopista y autovía, 90 km/h en carretera convencional.',
    'En ciudad: 50 km/h con dos o más carriles por sentido, 30 km/h con uno y 20 km/h con plataforma única.',
  ],
  3022: [
    'Distancia de detención = distancia de reacción + distancia de frenado.',
    'Con el doble de velocidad, la distancia de frenado se multiplica por cuatro.',
  ],
};

export function diapositivasDe(mazo: number) {
  // The deck must belong to a topic, whose name is the title. Without one the result is null,
  // which the route turns into a 404, even if the deck had texts above.
  const delTema = CURSOS.flatMap((curso) => curso.temas).find((uno) => uno.teoria.includes(mazo));
  if (!delTema) return null;
  const textos = DIAPOSITIVAS[mazo] ?? [
    `Lo esencial de «${delTema.nombre}» en pocas diapositivas.`,
    'Léelas con calma y pasa después a las preguntas.',
  ];
  // Slide ids count from 0 within the deck: 3021 has 302100, 302101 and 302102.
  return {
    tema: { titulo: delTema.nombre },
    slides: textos.map((textoVisible, i) => ({ id: mazo * 100 + i, textoVisible })),
  };
}

/**
 * Keyed by the article id used in the topics. The title is written in both places, so a change has
 * to be made in both. The content is Markdown, where line breaks and blank lines carry meaning.
 */
export const ARTICULOS: Record<number, { titulo: string; contenido: string }> = {
  701: {
    titulo: 'Bicis y patinetes: cómo convivir',
    contenido: `Cada vez somos **más** en la calle.
Con un poco de espacio cabemos todos.

## Al adelantar

- Deja al menos *1,5 metros* de separación.
- Cambia de carril si la vía tiene más de uno.

## Al girar

1. Mira por el retrovisor.
2. Mira otra vez: una bici se esconde en el ángulo muerto.

> Abre la puerta con la mano contraria: así te giras y miras.

| Vehículo | Velocidad máxima |
| --- | --- |
| Patinete | 25 km/h |`,
  },
  702: {
    titulo: 'La glorieta, paso a paso',
    contenido: `# Antes de entrar

Cede el paso a quien ya está **dentro**.

# Dentro

Para salir, colócate antes en el carril exterior.`,
  },
};
