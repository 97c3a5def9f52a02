export interface DemoPregunta {
  id: number;
  tema: number;
  enunciado: string;
  imagen_url: string | null;
  opciones: { texto: string; es_correcta: boolean }[];
  explicacion: string;
}

export const CATEGORIAS = [
  { id: 1, nombre: 'Permiso B' },
  { id: 2, nombre: 'Permiso A2' },
];

export const TEMAS = [
  { id: 11, nombre: 'La vía y sus usuarios', bloque: 'Normas de circulación' },
  { id: 12, nombre: 'Velocidad y distancias', bloque: 'Normas de circulación' },
  { id: 13, nombre: 'Prioridad de paso', bloque: 'Normas de circulación' },
  { id: 14, nombre: 'Señales verticales', bloque: 'Señales' },
  { id: 15, nombre: 'Marcas viales y semáforos', bloque: 'Señales' },
  { id: 16, nombre: 'Alcohol, sueño y medicamentos', bloque: 'Conducción segura' },
  { id: 17, nombre: 'Cinturón, sillas y distracciones', bloque: 'Conducción segura' },
  { id: 18, nombre: 'El vehículo y sus papeles', bloque: 'El vehículo' },
];

type Fila = [
  tema: number,
  enunciado: string,
  correcta: string,
  otras: string[],
  porque: string,
  foto?: string,
];

const FILAS: Fila[] = [
  [
    11,
    '¿Cómo se llama la parte de la vía destinada a la circulación de vehículos?',
    'Calzada.',
    ['Arcén.', 'Plataforma.'],
    'La calzada es la parte de la carretera por la que circulan los vehículos.',
  ],
  [
    11,
    '¿Está permitido circular en bicicleta por una autopista?',
    'No, está prohibido.',
    ['Sí, por el arcén.', 'Sí, si se es mayor de 14 años.'],
    'Por las autopistas no pueden circular bicicletas.',
  ],
  [
    11,
    'En una calzada de doble sentido, ¿por dónde debe circular?',
    'Por la derecha, lo más cerca posible del borde.',
    ['Por el centro, si no viene nadie.', 'Por donde el firme esté mejor.'],
    'Se circula por la derecha, dejando la separación lateral suficiente.',
  ],
  [
    11,
    'Va a adelantar a un ciclista en una carretera. ¿Qué separación lateral debe dejar como mínimo?',
    '1,5 metros.',
    ['0,5 metros.', '1 metro.'],
    'Al adelantar a un ciclista se dejan al menos 1,5 metros.',
  ],
  [
    12,
    '¿Cuál es la velocidad máxima de un turismo en autopista?',
    '120 km/h.',
    ['100 km/h.', '130 km/h.'],
    'En autopistas y autovías, los turismos pueden circular como máximo a 120 km/h.',
  ],
  [
    12,
    'En una calle con un solo carril por sentido, ¿a qué velocidad puede circular como máximo?',
    '30 km/h.',
    ['20 km/h.', '50 km/h.'],
    'En vías urbanas con un único carril por sentido el límite general es de 30 km/h.',
  ],
  [
    12,
    'En una carretera convencional, la velocidad máxima de un turismo es de…',
    '90 km/h.',
    ['80 km/h.', '100 km/h.'],
    'En carreteras convencionales el límite general de los turismos es de 90 km/h.',
  ],
  [
    12,
    'La distancia de detención es la suma de…',
    'la distancia recorrida durante la reacción y la de frenado.',
    ['la distancia de frenado y la de seguridad.', 'el tiempo de reacción y la velocidad.'],
    'Hasta que el pie pisa el freno, el coche sigue avanzando: también cuenta.',
  ],
  [
    12,
    'Si circula al doble de velocidad, la distancia de frenado es aproximadamente…',
    'cuatro veces mayor.',
    ['el doble.', 'la misma, con buenos frenos.'],
    'La distancia de frenado crece con el cuadrado de la velocidad.',
  ],
  [
    13,
    'En una intersección sin señalizar, ¿a quién debe ceder el paso?',
    'A los vehículos que se aproximan por la derecha.',
    ['A los que se aproximan por la izquierda.', 'A los que circulan más deprisa.'],
    'Sin señales que digan otra cosa, tiene prioridad quien llega por la derecha.',
  ],
  [
    13,
    'Va a entrar en una glorieta. ¿Quién tiene prioridad?',
    'Los vehículos que ya circulan por ella.',
    ['Los que van a entrar.', 'Los que llegan por la derecha.'],
    'Dentro de la glorieta se tiene prioridad sobre quien quiere entrar.',
  ],
  [
    13,
    'Un vehículo de urgencias se acerca por detrás con las señales encendidas. ¿Qué debe hacer?',
    'Facilitarle el paso, apartándose o deteniéndose si hace falta.',
    ['Acelerar para no estorbar.', 'Seguir igual: ya le adelantará.'],
    'A los vehículos prioritarios en servicio urgente se les facilita el paso.',
  ],
  [
    13,
    'En un estrechamiento sin señalizar en el que no caben dos vehículos, pasa primero…',
    'el que haya entrado primero.',
    ['el más grande.', 'el que circule por la derecha.'],
    'Tiene preferencia quien entró antes; si hay duda, quien tenga más difícil la marcha atrás.',
  ],
  [
    13,
    'Al girar a la derecha encuentra a un peatón que ya cruza la calle en la que entra. ¿Qué hace?',
    'Cederle el paso, aunque no haya paso señalizado.',
    ['Pasar: no hay paso de peatones.', 'Tocar el claxon y pasar.'],
    'Al girar para entrar en otra vía se cede el paso a los peatones que la cruzan.',
  ],
  [
    14,
    '¿Qué debe hacer ante esta señal?',
    'Detenerse siempre, aunque no venga nadie.',
    ['Detenerse solo si viene alguien.', 'Reducir la velocidad.'],
    'La señal de stop obliga a parar ante la línea de detención y ceder el paso.',
    'stop',
  ],
  [
    14,
    '¿Qué indica esta señal?',
    'Obligación de ceder el paso en la próxima intersección.',
    ['Prioridad en la próxima intersección.', 'Peligro por estrechamiento.'],
    'El triángulo invertido con borde rojo obliga a ceder el paso.',
    'ceda',
  ],
  [
    14,
    '¿Qué prohíbe esta señal?',
    'La entrada a toda clase de vehículos.',
    ['Solo el estacionamiento.', 'Solo la entrada de camiones.'],
    'Es la señal de entrada prohibida.',
    'prohibido',
  ],
  [
    14,
    'Las señales redondas de fondo azul indican, en general…',
    'una obligación.',
    ['un peligro.', 'un servicio cercano.'],
    'Fondo azul y forma redonda: obligación.',
  ],
  [
    14,
    'Las señales triangulares con borde rojo y un vértice hacia arriba advierten de…',
    'un peligro.',
    ['una prohibición.', 'el fin de una prohibición.'],
    'Avisan con antelación de un peligro, para que adapte la conducción.',
  ],
  [
    15,
    'Una línea longitudinal continua en su lado de la calzada significa que…',
    'no puede atravesarla ni circular sobre ella.',
    ['puede atravesarla para adelantar.', 'el carril termina.'],
    'La línea continua no se cruza ni se pisa.',
  ],
  [
    15,
    'El semáforo pasa a amarillo fijo. ¿Qué debe hacer?',
    'Detenerse, salvo que no pueda hacerlo con seguridad.',
    ['Acelerar para pasar antes del rojo.', 'Pasar siempre: aún no está en rojo.'],
    'El amarillo fijo obliga a parar, excepto si ya no es posible hacerlo de forma segura.',
  ],
  [
    15,
    'Un agente le da paso y el semáforo está en rojo. ¿A quién obedece?',
    'Al agente.',
    ['Al semáforo.', 'A ninguno: espera.'],
    'Las señales de los agentes prevalecen sobre todas las demás.',
  ],
  [
    15,
    'Una marca amarilla en zigzag junto al bordillo indica que…',
    'está prohibido estacionar.',
    ['hay un paso de peatones cerca.', 'la calzada está en obras.'],
    'El zigzag amarillo reserva el lugar, por ejemplo en las paradas de autobús.',
  ],
  [
    16,
    '¿Qué elimina antes el alcohol del cuerpo?',
    'Nada: solo el paso del tiempo.',
    ['Un café bien cargado.', 'Una ducha fría.'],
    'No hay ningún truco que acelere la eliminación del alcohol.',
  ],
  [
    16,
    'Después de beber alcohol, el tiempo de reacción…',
    'aumenta.',
    ['disminuye.', 'no cambia con cantidades pequeñas.'],
    'Incluso en pequeñas cantidades se tarda más en reaccionar.',
  ],
  [
    16,
    'En un viaje largo, ¿cada cuánto conviene parar a descansar?',
    'Cada dos horas o 200 kilómetros.',
    ['Cada cuatro horas.', 'Cuando aparezca el sueño.'],
    'Cuando el sueño aparece ya es tarde: hay que adelantarse.',
  ],
  [
    16,
    'Toma un medicamento nuevo y va a conducir. ¿Qué debe hacer antes?',
    'Leer el prospecto o preguntar si afecta a la conducción.',
    ['Tomar solo media dosis.', 'Nada, si tiene receta.'],
    'Muchos medicamentos corrientes producen sueño o alteran la visión.',
  ],
  [
    17,
    '¿Quién debe llevar puesto el cinturón en un turismo?',
    'Todos los ocupantes, delante y detrás.',
    ['Solo los de delante.', 'Todos, pero solo fuera de la ciudad.'],
    'El cinturón es obligatorio en todos los asientos y en cualquier vía.',
  ],
  [
    17,
    'Está parado en un semáforo en rojo. ¿Puede mirar el móvil que tiene en la mano?',
    'No: sigue conduciendo.',
    ['Sí, hasta que se ponga verde.', 'Sí, si es un mensaje corto.'],
    'Sujetar el teléfono con la mano está prohibido también durante las paradas del tráfico.',
  ],
  [
    17,
    'Una silla infantil colocada de espaldas a la marcha en el asiento delantero exige…',
    'desactivar el airbag de ese asiento.',
    ['reclinar el asiento.', 'apretar menos el cinturón.'],
    'El airbag golpearía la silla con mucha fuerza.',
  ],
  [
    17,
    '¿A qué altura debe quedar el reposacabezas?',
    'Con su borde superior a la altura de la parte alta de la cabeza.',
    ['A la altura de la nuca.', 'A la altura de los hombros.'],
    'Bien colocado, evita el latigazo cervical en un golpe por detrás.',
  ],
  [
    18,
    '¿Qué profundidad mínima deben tener las ranuras principales de los neumáticos?',
    '1,6 milímetros.',
    ['1 milímetro.', '3 milímetros.'],
    'Por debajo de 1,6 mm el neumático ya no evacua bien el agua.',
  ],
  [
    18,
    'Se enciende en rojo el testigo de la presión del aceite. ¿Qué hace?',
    'Parar el motor en cuanto pueda hacerlo con seguridad.',
    ['Seguir hasta el taller más cercano.', 'Añadir agua al radiador.'],
    'Sin presión de aceite el motor se estropea en muy poco tiempo.',
  ],
  [
    18,
    '¿Cuándo pasa un turismo particular nuevo su primera ITV?',
    'A los cuatro años.',
    ['A los dos años.', 'A los diez años.'],
    'La primera inspección es a los cuatro años de la matriculación.',
  ],
  [
    18,
    'Su coche se avería en la autovía. ¿Con qué lo señaliza?',
    'Con la señal luminosa V-16.',
    ['Con una linterna en el suelo.', 'Con las luces largas.'],
    'La V-16 se coloca en el techo sin tener que caminar por la calzada.',
  ],
  [
    18,
    '¿Para qué sirve el ABS?',
    'Para que las ruedas no se bloqueen al frenar a fondo.',
    ['Para frenar sin pisar el pedal.', 'Para gastar menos frenos.'],
    'Sin bloqueo de las ruedas se puede seguir girando mientras se frena.',
  ],
];

/** The right answer stands in another place in each question. */
export const PREGUNTAS: DemoPregunta[] = FILAS.map(
  ([tema, enunciado, correcta, otras, explicacion, foto], i) => {
    const opciones = otras.map((texto) => ({ texto, es_correcta: false }));
    opciones.splice(i % 3, 0, { texto: correcta, es_correcta: true });
    const imagen_url = foto ? `/aula/imagenes/${foto}` : null;
    return { id: 1001 + i, tema, enunciado, imagen_url, opciones, explicacion };
  },
);

const dibujo = (figura: string) =>
  Buffer.from(
    `<svg xmlns="http://www.w3.org/2000/svg" width="400" height="400" viewBox="0 0 100 100">${figura}</svg>`,
  );

export const IMAGENES: Record<string, Buffer> = {
  stop: dibujo(
    '<path d="M31 4h38l27 27v38L69 96H31L4 69V31z" fill="#c8102e" stroke="#fff" stroke-width="3"/>' +
      '<text x="50" y="60" font-family="sans-serif" font-weight="700" font-size="29" text-anchor="middle" fill="#fff">STOP</text>',
  ),
  ceda: dibujo(
    '<path d="M6 12h88L50 90z" fill="#fff" stroke="#c8102e" stroke-width="11" stroke-linejoin="round"/>',
  ),
  prohibido: dibujo(
    '<circle cx="50" cy="50" r="46" fill="#c8102e"/><path d="M18 41h64v18H18z" fill="#fff"/>',
  ),
};
