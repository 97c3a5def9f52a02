/** A question with its three options, the right one first, and why it is right. */
interface PreguntaEscrita {
  /**
   * Not usable as a key, because the same wording serves several questions: "¿Qué indica esta
   * señal?" appears three times, each with another picture and another right answer. Wordings such
   * as "esta señal" or "el coche azul" make sense just with the picture, so such a question needs
   * its image name. The colours must also agree with the drawing: in the crossing the blue car
   * drives up and the red one comes from its right, and swapping the two would make the marked
   * answer wrong.
   */
  enunciado: string;
  /**
   * The position is the sole mark of the right answer in this bank. In the first question "La
   * calzada." is right because it stands first, and sorting the three by hand would silently make
   * another one right. The tuple type makes two or four answers fail to compile, but its labels
   * are just names: the compiler cannot tell a right text from a wrong one. Options do not refer
   * to one another by place, with wordings such as "la anterior", so each can be read in any
   * order.
   */
  respuestas: [buena: string, mala: string, mala: string];
  /**
   * Reaches the student on a flashcard next to the right answer, and in the correction of a
   * finished test, but is held back while a test is being read. It has to make sense beside any of
   * the three options, so it gives the rule itself and does not mention an option by its place.
   * Figures are often written twice, once in the answer and once here, such as the 1,5 metres for
   * overtaking a cyclist or the 8 points of a new licence; a change to one has to be made to both.
   */
  explicacion: string;
  /** Name of its picture. */
  imagen?: string;
}

/**
 * A topic as it is written by hand, with its questions nested inside. The nesting is what ties a
 * question to its topic, so moving a question to another list changes its topic and nothing in the
 * question itself has to be edited. The tests and flashcards do not read this form: they use flat
 * questions that carry an id, a topic number, an image address and options with a mark on the
 * right one. None of those four is written in a question here.
 */
interface TemaEscrito {
  /**
   * Unique within the bank, where the thirteen topics use 11 to 23. The numbers do not follow the
   * order of the list: 20 and 21 stand between 13 and 14, and 18 and 19 come last. Order therefore
   * has to be taken from the array, and sorting by id would pull topics out of their block. A new
   * topic needs a number not yet in use, wherever it is placed.
   */
  id: number;
  /**
   * Distinct for each topic, and free text: renaming a topic leaves its number as it was.
   */
  nombre: string;
  /**
   * Repeated word for word in each topic of the same block, since there is no separate list of
   * blocks. As the type is a plain string, a slip in spelling or an accent compiles and creates
   * another block. The four blocks in use each occupy one unbroken stretch of the array, so a new
   * topic belongs next to the others of its block and not simply at the end.
   */
  bloque: string;
  /**
   * Lists differ in length, from 4 questions for the licence to 8 for vertical signs. The length
   * matters beyond the amount of reading: a test takes all the questions of its topic, allows one
   * minute for each and forgives one miss. A list of 4 thus means 4 minutes and 3 right answers to
   * pass, and a list of 8 means 8 minutes and 7 right answers.
   */
  preguntas: PreguntaEscrita[];
}

/**
 * Turns positional arguments into a question, which keeps the long table free of repeated field
 * names. Wording and explanation are both plain strings, so the compiler would not notice if they
 * were swapped; the answers between them are an array and cannot trade places with either. Without
 * a picture the last argument is left out and the field is undefined. A picture is named by its
 * key among the drawings, such as "cruce" or "velocidad-50", and a misspelt name compiles as well,
 * because both the field and the keys of that record are typed as any string.
 */
const p = (
  enunciado: string,
  respuestas: PreguntaEscrita['respuestas'],
  explicacion: string,
  imagen?: string,
): PreguntaEscrita => ({ enunciado, respuestas, explicacion, imagen });

/** The question bank of the theory exam, topic by topic. */
export const TEMAS_ESCRITOS: TemaEscrito[] = [
  {
    id: 11,
    nombre: 'La vía y sus usuarios',
    bloque: 'Normas de circulación',
    preguntas: [
      p(
        '¿Qué parte de la carretera está destinada a la circulación de vehículos?',
        ['La calzada.', 'El arcén.', 'La mediana.'],
        'La calzada es la parte por la que circulan los vehículos. El arcén queda a los lados y la mediana separa los dos sentidos.',
      ),
      p(
        'En una carretera de doble sentido, ¿por dónde debe circular?',
        [
          'Por la derecha, cerca del borde.',
          'Por el centro, si no viene nadie.',
          'Por donde esté mejor el asfalto.',
        ],
        'Se circula por la derecha y lo más cerca posible del borde, dejando espacio para hacerlo con seguridad.',
      ),
      p(
        '¿Pueden circular las bicicletas por una autopista?',
        ['No, está prohibido.', 'Sí, por el arcén.', 'Sí, con luz y chaleco reflectante.'],
        'Por las autopistas no pueden circular ni bicicletas, ni ciclomotores, ni peatones.',
      ),
      p(
        'Conduce un patinete eléctrico. ¿Puede ir por la acera?',
        ['No, en ningún caso.', 'Sí, si va despacio.', 'Sí, si no hay carril bici.'],
        'Los patinetes eléctricos son vehículos: circulan por la calzada o por las vías que indique el ayuntamiento, nunca por la acera.',
      ),
      p(
        'Circula de noche por una carretera y ve a un peatón que camina hacia usted por su mismo arcén. ¿Va por el lado correcto?',
        [
          'Sí: fuera de poblado el peatón camina por su izquierda.',
          'No: el peatón debe caminar por su derecha.',
          'Da igual, si lleva chaleco.',
        ],
        'Fuera de poblado los peatones caminan por su izquierda, para ver de frente a los vehículos. De noche deben llevar además una prenda reflectante.',
      ),
    ],
  },
  {
    id: 12,
    nombre: 'Velocidad y distancias',
    bloque: 'Normas de circulación',
    preguntas: [
      p(
        '¿Cuál es la velocidad máxima de un turismo en una autovía?',
        ['120 km/h.', '110 km/h.', '130 km/h.'],
        'En autopistas y autovías, los turismos y las motocicletas pueden circular como máximo a 120 km/h, si ninguna señal indica menos.',
      ),
      p(
        '¿Cuál es la velocidad máxima de un turismo en una carretera convencional, si no hay otra señal?',
        ['90 km/h.', '100 km/h.', '80 km/h.'],
        'En las carreteras convencionales el límite general para turismos es de 90 km/h, tengan o no arcén.',
      ),
      p(
        'Circula por una calle con un solo carril para cada sentido. ¿A qué velocidad puede ir como máximo?',
        ['A 30 km/h.', 'A 50 km/h.', 'A 40 km/h.'],
        'En las calles con un único carril por sentido el límite es de 30 km/h. Con dos o más carriles por sentido, de 50 km/h.',
      ),
      p(
        'Si circula al doble de velocidad, ¿qué ocurre con la distancia de frenado?',
        ['Se multiplica por cuatro.', 'Se multiplica por dos.', 'No cambia si los frenos están bien.'],
        'La distancia de frenado crece con el cuadrado de la velocidad: al doble de velocidad necesita unas cuatro veces más metros para parar.',
      ),
      p(
        '¿Qué es la distancia de detención?',
        [
          'La que se recorre desde que se ve el peligro hasta que el vehículo se para.',
          'La que se recorre desde que se pisa el freno.',
          'La que separa su vehículo del que va delante.',
        ],
        'Es la suma de lo que se recorre mientras se reacciona y de lo que se recorre mientras se frena.',
      ),
    ],
  },
  {
    id: 13,
    nombre: 'Prioridad de paso',
    bloque: 'Normas de circulación',
    preguntas: [
      p(
        'Usted conduce el coche azul y llega a un cruce sin señales. ¿Quién pasa primero?',
        [
          'El coche rojo, porque viene por su derecha.',
          'Usted, porque sigue recto.',
          'El que llegue antes al cruce.',
        ],
        'En un cruce sin señales pasa primero quien se acerca por la derecha, vaya recto o vaya a girar.',
        'cruce',
      ),
      p(
        'Usted conduce el coche azul y va a entrar en la glorieta. ¿Qué debe hacer?',
        [
          'Ceder el paso al coche rojo, que ya circula por ella.',
          'Entrar, porque viene por la derecha.',
          'Entrar sin detenerse si cabe delante del coche rojo.',
        ],
        'Quien ya circula por la glorieta tiene prioridad sobre quien quiere entrar.',
        'glorieta',
      ),
      p(
        'Una ambulancia se acerca por detrás con la sirena y las luces encendidas. ¿Qué debe hacer?',
        [
          'Apartarse para dejarla pasar, y detenerse si hace falta.',
          'Acelerar para no estorbarla.',
          'Mantener su carril y su velocidad.',
        ],
        'A los vehículos prioritarios en servicio urgente se les facilita siempre el paso, apartándose a la derecha y deteniéndose si es necesario.',
      ),
      p(
        'En una cuesta muy empinada y estrecha no caben dos vehículos a la vez. Si no hay señales, ¿quién tiene prioridad?',
        ['El que sube.', 'El que baja.', 'El más grande.'],
        'En una gran pendiente tiene prioridad el que sube, porque le cuesta más volver a arrancar, salvo que pueda llegar antes a un apartadero.',
      ),
      p(
        'Gira a la derecha y un peatón ya está cruzando la calle en la que entra, fuera de un paso de peatones. ¿Quién tiene prioridad?',
        ['El peatón.', 'Usted, porque no hay paso de peatones.', 'Usted, si señala el giro con tiempo.'],
        'Al girar para entrar en otra calle se deja pasar a los peatones que la están cruzando, haya o no un paso señalizado.',
      ),
    ],
  },
  {
    id: 20,
    nombre: 'Adelantamientos y maniobras',
    bloque: 'Normas de circulación',
    preguntas: [
      p(
        'Usted conduce el coche azul. ¿Puede adelantar al camión en este tramo?',
        [
          'No, porque la línea central es continua.',
          'Sí, si no viene nadie de frente.',
          'Sí, si termina la maniobra antes de la curva.',
        ],
        'Una línea longitudinal continua no se puede atravesar ni pisar, aunque se vea que no viene nadie.',
        'linea-continua',
      ),
      p(
        'Va a adelantar a un ciclista en una carretera con un carril por sentido. ¿Cuánta separación debe dejar?',
        ['Al menos 1,5 metros.', 'Al menos 1 metro.', 'Medio metro, si pasa despacio.'],
        'Deje como mínimo 1,5 metros y ocupe el carril contrario si hace falta. Si viene alguien de frente, espere detrás.',
      ),
      p(
        '¿Puede superar en 20 km/h el límite de una carretera convencional para adelantar a otro turismo?',
        ['No, en ningún caso.', 'Sí, si el otro circula más despacio.', 'Sí, pero solo de día.'],
        'Esa excepción desapareció en 2022: también al adelantar hay que respetar el límite de la vía.',
      ),
      p(
        'Otro vehículo le está adelantando. ¿Qué debe hacer usted?',
        [
          'Ceñirse a la derecha y no aumentar la velocidad.',
          'Acelerar para que termine antes.',
          'Encender el intermitente izquierdo.',
        ],
        'El conductor adelantado se ciñe al borde derecho, no acelera y, si hay peligro, reduce la velocidad para que el otro pueda volver a su carril.',
      ),
      p(
        '¿Dónde está siempre prohibido circular marcha atrás?',
        ['En autopistas y autovías.', 'En calles sin salida.', 'En garajes y aparcamientos.'],
        'En autopistas y autovías nunca se da marcha atrás. Si se pasa su salida, continúe hasta la siguiente.',
      ),
    ],
  },
  {
    id: 21,
    nombre: 'Parada y estacionamiento',
    bloque: 'Normas de circulación',
    preguntas: [
      p(
        '¿Qué puede hacer junto a esta señal?',
        [
          'Parar menos de dos minutos, pero no estacionar.',
          'Ni parar ni estacionar.',
          'Estacionar con las luces de emergencia encendidas.',
        ],
        'El círculo azul con una sola barra prohíbe estacionar, pero permite parar. Con dos barras en aspa no se puede ni parar.',
        'estacionamiento-prohibido',
      ),
      p(
        '¿Qué se entiende por parada?',
        [
          'Inmovilizar el vehículo menos de dos minutos sin abandonarlo.',
          'Inmovilizar el vehículo hasta cinco minutos.',
          'Dejar el vehículo con el motor en marcha.',
        ],
        'Si pasan dos minutos o el conductor abandona el vehículo, ya es un estacionamiento.',
      ),
      p(
        '¿Puede parar sobre un paso de peatones para que baje un pasajero?',
        ['No, nunca.', 'Sí, si tarda menos de dos minutos.', 'Sí, si no hay peatones cerca.'],
        'En los pasos de peatones está prohibido parar y estacionar: el vehículo tapa a quien va a cruzar.',
      ),
      p(
        'Estaciona un coche de cambio manual cuesta abajo. Además de poner el freno de mano, ¿qué marcha debe dejar puesta?',
        ['La marcha atrás.', 'La primera.', 'Ninguna: en punto muerto.'],
        'Cuesta abajo se deja la marcha atrás y cuesta arriba, la primera: así el motor ayuda a sujetar el vehículo.',
      ),
      p(
        'En una calle de doble sentido, ¿a qué lado debe estacionar?',
        [
          'En el lado derecho de su sentido.',
          'En el lado en que haya sitio.',
          'En el lado de los números pares.',
        ],
        'En las vías de doble sentido se para y se estaciona junto al borde derecho, en el sentido de la marcha.',
      ),
    ],
  },
  {
    id: 14,
    nombre: 'Señales verticales',
    bloque: 'Señales',
    preguntas: [
      p(
        'Llega a esta señal y no ve venir a nadie. ¿Qué debe hacer?',
        ['Detenerse siempre antes de continuar.', 'Reducir la velocidad y pasar.', 'Pasar sin detenerse.'],
        'El STOP obliga a detenerse siempre, se vea o no a otros vehículos. Pare donde tenga visibilidad.',
        'stop',
      ),
      p(
        '¿A qué le obliga esta señal?',
        [
          'A ceder el paso, y a detenerse solo si es necesario.',
          'A detenerse siempre.',
          'A circular por el carril de la derecha.',
        ],
        'El triángulo invertido obliga a ceder el paso en el próximo cruce. Si no viene nadie, no hace falta detenerse.',
        'ceda',
      ),
      p(
        '¿Qué indica esta señal?',
        [
          'Que está prohibido entrar por ahí.',
          'Que está prohibido estacionar.',
          'Que la calle no tiene salida.',
        ],
        'Es la señal de entrada prohibida: ningún vehículo puede entrar por ese lado. Suele estar al final de una calle de sentido único.',
        'entrada-prohibida',
      ),
      p(
        '¿Qué indica esta señal?',
        [
          'Que tiene prioridad en los próximos cruces.',
          'Que debe ceder el paso en el próximo cruce.',
          'Que se acerca a un tramo en obras.',
        ],
        'El rombo amarillo indica una calzada con prioridad: quienes llegan por los cruces deben cederle el paso.',
        'prioridad',
      ),
      p(
        '¿De qué le avisa esta señal?',
        ['De una curva peligrosa hacia la derecha.', 'De un desvío a la derecha.', 'De un cambio de carril.'],
        'Las señales triangulares con borde rojo avisan de un peligro. Reduzca la velocidad antes de la curva, no dentro de ella.',
        'curva',
      ),
      p(
        '¿Qué prohíbe esta señal?',
        [
          'Adelantar a otros vehículos de motor.',
          'Circular en paralelo.',
          'Circular a los coches rojos y negros.',
        ],
        'Prohíbe adelantar desde la señal hasta que otra indique el fin de la prohibición o hasta el próximo cruce.',
        'adelantamiento-prohibido',
      ),
      p(
        '¿Qué indica esta señal?',
        [
          'Que no puede circular a más de 50 km/h.',
          'Que debe circular a 50 km/h o más.',
          'Que se aconseja ir a 50 km/h.',
        ],
        'El círculo con borde rojo prohíbe pasar de esa velocidad. La velocidad mínima se indica con un círculo azul; la recomendada, con un cuadrado azul.',
        'velocidad-50',
      ),
      p(
        '¿De qué le avisa esta señal?',
        ['De la proximidad de una glorieta.', 'De que puede cambiar de sentido.', 'De una calle cortada.'],
        'Avisa de un cruce en el que se circula girando alrededor de una isleta central. Prepárese para ceder el paso.',
        'peligro-glorieta',
      ),
    ],
  },
  {
    id: 15,
    nombre: 'Marcas viales y semáforos',
    bloque: 'Señales',
    preguntas: [
      p(
        'Se acerca al semáforo y se enciende la luz ámbar fija. ¿Qué debe hacer?',
        [
          'Detenerse, salvo que ya no pueda hacerlo con seguridad.',
          'Acelerar para pasar antes de que se ponga rojo.',
          'Pasar con precaución: el ámbar no obliga a nada.',
        ],
        'El ámbar fijo obliga a detenerse igual que el rojo. Solo se pasa si está tan cerca que frenar sería peligroso.',
        'semaforo-ambar',
      ),
      p(
        'El semáforo está en rojo, pero un agente le indica que pase. ¿Qué debe hacer?',
        [
          'Pasar, porque manda el agente.',
          'Esperar a que se ponga verde.',
          'Detenerse y preguntar al agente.',
        ],
        'Las órdenes de los agentes están por encima de cualquier otra señal.',
      ),
      p(
        'En un cruce hay una señal de ceda el paso y un semáforo en verde. ¿A cuál debe hacer caso?',
        ['Al semáforo.', 'A la señal de ceda el paso.', 'A la que esté más cerca.'],
        'Primero mandan los agentes; después, la señalización provisional, los semáforos, las señales verticales y, por último, las marcas de la calzada.',
      ),
      p(
        'Junto al bordillo hay una línea amarilla continua. ¿Qué significa?',
        [
          'Que no se puede parar ni estacionar.',
          'Que se puede parar, pero no estacionar.',
          'Que el estacionamiento es de pago.',
        ],
        'La línea amarilla continua prohíbe parar y estacionar. Si es discontinua, solo prohíbe estacionar.',
      ),
      p(
        'En un paso a nivel parpadea una luz roja. ¿Qué debe hacer?',
        [
          'Detenerse y esperar a que se apague.',
          'Cruzar deprisa si la barrera sigue abierta.',
          'Tocar el claxon y cruzar.',
        ],
        'La luz roja intermitente prohíbe el paso, esté la barrera abierta o cerrada.',
      ),
    ],
  },
  {
    id: 16,
    nombre: 'Alcohol, sueño y medicamentos',
    bloque: 'Conducción segura',
    preguntas: [
      p(
        '¿Cómo afecta el alcohol a quien conduce, aunque haya bebido poco?',
        [
          'Tarda más en reaccionar y calcula peor las distancias.',
          'Solo le afecta si además está cansado.',
          'Mejora sus reflejos durante los primeros minutos.',
        ],
        'Desde la primera copa se reacciona más tarde, se calculan peor distancias y velocidades y se asumen más riesgos, aunque el conductor se sienta bien.',
      ),
      p(
        'En un control preventivo le piden una prueba de alcoholemia. ¿Está obligado a hacerla?',
        [
          'Sí, aunque no haya cometido ninguna infracción.',
          'Solo si ha sufrido un accidente.',
          'No, si enseña su documentación.',
        ],
        'Todo conductor está obligado a someterse a las pruebas que le pidan los agentes. Negarse es un delito.',
      ),
      p(
        'Toma un medicamento para la alergia y va a conducir. ¿Qué debe hacer antes?',
        [
          'Leer el prospecto y preguntar si puede producir sueño.',
          'Tomar un café para compensar sus efectos.',
          'Nada: los medicamentos sin receta no afectan.',
        ],
        'Muchos medicamentos para la alergia producen sueño. Si el envase lleva el símbolo del coche dentro de un triángulo, consulte antes de conducir.',
      ),
      p(
        'En un viaje largo, ¿cada cuánto conviene parar a descansar?',
        ['Cada dos horas o cada 200 kilómetros.', 'Cada cuatro horas.', 'Solo cuando note que se duerme.'],
        'Pare cada dos horas o cada 200 kilómetros, como mucho, y camine un poco. Si espera a notar el sueño, ya ha perdido reflejos.',
      ),
      p(
        '¿Qué hace que baje el nivel de alcohol en la sangre?',
        ['Únicamente el paso del tiempo.', 'Una ducha fría.', 'Un café cargado.'],
        'El cuerpo elimina el alcohol despacio y a su ritmo. Ni el café, ni la ducha, ni el ejercicio lo aceleran.',
      ),
    ],
  },
  {
    id: 17,
    nombre: 'Cinturón, sillas y distracciones',
    bloque: 'Conducción segura',
    preguntas: [
      p(
        '¿Quién debe llevar puesto el cinturón en un turismo?',
        [
          'Todos los ocupantes, también en ciudad.',
          'Solo quienes viajan delante.',
          'Todos, pero solo en carretera.',
        ],
        'El cinturón es obligatorio en todos los asientos y en todas las vías. Un pasajero suelto detrás golpea al de delante con una fuerza enorme.',
      ),
      p(
        'Un niño de 1,20 metros viaja en su coche. ¿Cómo debe ir?',
        [
          'Detrás y en una silla o elevador homologado.',
          'Detrás y solo con el cinturón.',
          'Delante, si lleva el cinturón.',
        ],
        'Quien mide 1,35 metros o menos viaja detrás y en un sistema de retención adecuado a su talla y su peso.',
      ),
      p(
        '¿Cómo debe colocarse el cinturón una mujer embarazada?',
        [
          'Con la banda inferior por debajo del vientre.',
          'Con la banda inferior sobre el vientre.',
          'No debe llevarlo.',
        ],
        'La banda inferior va sobre la cadera, por debajo del vientre, y la superior, entre los pechos. Así protege a la madre y al bebé.',
      ),
      p(
        '¿A qué altura debe estar el reposacabezas?',
        [
          'A la altura de la parte alta de la cabeza.',
          'A la altura de la nuca.',
          'A la altura de los hombros.',
        ],
        'Bien ajustado, y cerca de la cabeza, evita que el cuello se doble hacia atrás en un alcance.',
      ),
      p(
        'Está detenido ante un semáforo en rojo. ¿Puede mirar el móvil que tiene en la mano?',
        ['No: sigue conduciendo.', 'Sí, hasta que se ponga verde.', 'Sí, si solo lee un mensaje.'],
        'Sujetar el móvil con la mano está prohibido también en las paradas del tráfico, y cuesta seis puntos.',
      ),
      p(
        'Lleva a un bebé en el asiento delantero, en una silla de espaldas a la marcha. ¿Qué debe hacer?',
        ['Desconectar el airbag de ese asiento.', 'Reclinar el asiento.', 'Aflojar el cinturón de la silla.'],
        'Si el airbag se dispara, golpea la silla con muchísima fuerza. Aun así, el bebé viaja más seguro detrás.',
      ),
    ],
  },
  {
    id: 22,
    nombre: 'Luces y visibilidad',
    bloque: 'Conducción segura',
    preguntas: [
      p(
        '¿Cuándo es obligatorio encender la luz de cruce en un turismo?',
        [
          'De noche y, a cualquier hora, en los túneles.',
          'Solo de noche y fuera de las ciudades.',
          'Solo cuando llueve.',
        ],
        'La luz de cruce se enciende desde que se pone el sol hasta que sale, en los túneles y siempre que haya poca visibilidad.',
      ),
      p(
        '¿Cuándo debe encender la luz antiniebla trasera?',
        [
          'Con niebla densa, lluvia muy fuerte o nevada intensa.',
          'Siempre que llueva.',
          'Siempre que circule de noche por carretera.',
        ],
        'La antiniebla trasera es muy intensa: ayuda cuando apenas se ve, pero deslumbra si no hace falta. Apáguela en cuanto mejore la visibilidad.',
      ),
      p(
        'De noche circula con la luz de carretera y otro vehículo viene de frente. ¿Qué debe hacer?',
        [
          'Cambiar a la luz de cruce antes de deslumbrarlo.',
          'Apagar todas las luces un momento.',
          'Mantener la luz si él también la lleva.',
        ],
        'Cambie a la luz de cruce en cuanto pueda deslumbrar a alguien, y no vuelva a la de carretera hasta haberse cruzado.',
      ),
      p(
        'Su coche se avería y queda parado en la calzada. ¿Cómo debe señalizarlo?',
        [
          'Con la luz de emergencia V-16 sobre el techo.',
          'Con una rama o una piedra detrás del coche.',
          'Solo con el intermitente derecho.',
        ],
        'Desde el 1 de enero de 2026 la luz V-16 conectada sustituye a los triángulos. Se coloca sacando el brazo por la ventanilla, sin salir del vehículo.',
      ),
      p(
        'Las luces de un vehículo que viene de frente le deslumbran. ¿Qué debe hacer?',
        [
          'Reducir la velocidad y mirar al borde derecho de la calzada.',
          'Cerrar los ojos un instante.',
          'Encender su luz de carretera para avisarle.',
        ],
        'Reduzca la velocidad, guíese por la línea del borde derecho y deténgase si no ve la calzada.',
      ),
    ],
  },
  {
    id: 23,
    nombre: 'Accidentes y primeros auxilios',
    bloque: 'Conducción segura',
    preguntas: [
      p(
        'Es la primera persona que llega a un accidente. ¿En qué orden debe actuar?',
        ['Proteger, avisar y socorrer.', 'Socorrer, avisar y proteger.', 'Avisar, socorrer y proteger.'],
        'Primero evite otro accidente señalizando el lugar; después, llame al 112; por último, atienda a los heridos.',
      ),
      p(
        'Un motorista herido está en el suelo con el casco puesto. ¿Debe quitárselo?',
        [
          'No, salvo que no pueda respirar.',
          'Sí, para que esté más cómodo.',
          'Sí, para comprobar si está consciente.',
        ],
        'Al quitar el casco se puede mover una lesión del cuello. Déjelo puesto hasta que lleguen los sanitarios, si el herido respira.',
      ),
      p(
        'Un herido sangra mucho por el brazo. ¿Qué debe hacer?',
        [
          'Apretar la herida con un paño limpio, sin soltar.',
          'Lavar la herida con alcohol.',
          'Bajarle el brazo y esperar.',
        ],
        'Apriete directamente sobre la herida sin levantar el paño. Si se empapa, ponga otro encima.',
      ),
      p(
        'Va a salir del coche en una carretera. ¿Cuándo debe ponerse el chaleco reflectante?',
        ['Antes de salir del coche.', 'Al llegar al arcén.', 'Solo si es de noche.'],
        'Lleve el chaleco a mano, no en el maletero, y póngaselo antes de abrir la puerta.',
      ),
      p(
        '¿Qué información ayuda más al llamar al 112?',
        ['El lugar exacto y cuántos heridos hay.', 'Quién ha tenido la culpa.', 'La marca de los vehículos.'],
        'Diga la carretera, el kilómetro y el sentido, cuántos heridos hay y cómo están. No cuelgue hasta que se lo digan.',
      ),
    ],
  },
  {
    id: 18,
    nombre: 'El vehículo y sus papeles',
    bloque: 'El vehículo',
    preguntas: [
      p(
        '¿Qué profundidad mínima debe tener el dibujo de los neumáticos?',
        ['1,6 milímetros.', '1 milímetro.', '3 milímetros.'],
        'Por debajo de 1,6 milímetros el neumático no evacua el agua: el coche tarda más en frenar y puede deslizarse sobre ella.',
      ),
      p(
        '¿Cuándo debe medir la presión de los neumáticos?',
        ['Con los neumáticos fríos.', 'Después de un viaje largo.', 'Da igual, si el coche va cargado.'],
        'Al rodar, el aire se calienta y la presión sube. Mídala en frío, una vez al mes y antes de un viaje.',
      ),
      p(
        'Mientras conduce se enciende el testigo rojo de la presión del aceite. ¿Qué debe hacer?',
        [
          'Parar en cuanto sea seguro y apagar el motor.',
          'Seguir hasta el taller más cercano.',
          'Añadir agua al depósito.',
        ],
        'Sin presión de aceite el motor puede romperse en pocos minutos. Un testigo rojo pide parar; uno amarillo, revisar pronto.',
      ),
      p(
        '¿Para qué sirve el ABS?',
        [
          'Para poder dirigir el coche mientras frena a fondo.',
          'Para frenar sin pisar el pedal.',
          'Para mantener la velocidad constante.',
        ],
        'El ABS evita que las ruedas se bloqueen. Pise el freno con fuerza, sin soltarlo, y dirija el coche hacia donde quiere ir.',
      ),
      p(
        '¿Qué ocurre si circula con poca presión en los neumáticos?',
        [
          'Gasta más combustible y los neumáticos pueden reventar.',
          'El coche agarra mejor en las curvas.',
          'Los neumáticos se desgastan solo por el centro.',
        ],
        'Con poca presión el neumático se deforma y se calienta, se gasta por los bordes y aumenta el consumo.',
      ),
      p(
        '¿Cuándo pasa un turismo particular su primera inspección técnica (ITV)?',
        ['Antes de cumplir cuatro años.', 'Antes de cumplir dos años.', 'Antes de cumplir seis años.'],
        'La primera ITV se pasa antes de que el turismo cumpla cuatro años. Después, cada dos años hasta los diez; a partir de ahí, todos los años.',
      ),
      p(
        '¿Dónde conviene colocar los bultos más pesados?',
        [
          'Abajo en el maletero y pegados a los asientos.',
          'Encima de los demás, para sacarlos antes.',
          'En la bandeja trasera.',
        ],
        'Abajo y pegados a los asientos traseros, los bultos no se convierten en proyectiles y el coche sigue estable en las curvas.',
      ),
    ],
  },
  {
    id: 19,
    nombre: 'El permiso de conducir',
    bloque: 'El vehículo',
    preguntas: [
      p(
        '¿Qué permiso necesita para conducir un turismo de nueve plazas, incluida la suya?',
        ['El permiso B.', 'El permiso C1.', 'El permiso D1.'],
        'El permiso B autoriza a conducir vehículos de hasta 3.500 kg de masa máxima y con un máximo de ocho pasajeros además del conductor.',
      ),
      p(
        'Acaba de obtener su primer permiso de conducir. ¿Con cuántos puntos empieza?',
        ['Con 8 puntos.', 'Con 12 puntos.', 'Con 15 puntos.'],
        'Quien obtiene su primer permiso empieza con 8 puntos. Si pasa tres años sin perder ninguno, llega a 12.',
      ),
      p(
        '¿Durante cuánto tiempo debe llevar el coche la placa «L» de conductor novel?',
        [
          'Durante el primer año de permiso.',
          'Durante los seis primeros meses.',
          'Durante los tres primeros años.',
        ],
        'La placa «L», blanca sobre fondo verde, se lleva detrás y bien visible durante el primer año desde que se obtiene el permiso.',
      ),
      p(
        'Se muda a otra ciudad. ¿De cuánto tiempo dispone para comunicar el nuevo domicilio a Tráfico?',
        ['De 15 días.', 'De tres meses.', 'No hace falta comunicarlo.'],
        'El cambio de domicilio se comunica en un plazo de 15 días. Así llegan a tiempo los avisos sobre su permiso y su vehículo.',
      ),
    ],
  },
];
