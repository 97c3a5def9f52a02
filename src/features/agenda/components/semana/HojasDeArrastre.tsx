import type { MoverClase } from '../../hooks/semana/useMoverClase';
import { nombreAlumno } from '../../rules/clase';
import { AccionesClaseSheet } from '../acciones/AccionesClaseSheet';

/** The two questions after a drop: move or duplicate, and whether to tell the student. */
export function HojasDeArrastre({ mover }: { mover: MoverClase }) {
  const { soltada, movida } = mover;
  return (
    <>
      <AccionesClaseSheet
        visible={soltada !== null}
        titulo={(soltada && nombreAlumno(soltada.clase)) ?? 'Clase'}
        subtitulo={`Soltada en ${soltada?.etiqueta}`}
        onClose={mover.cerrarSoltada}
        acciones={[
          {
            clave: 'mover-aqui',
            icono: 'arrow-right',
            titulo: 'Mover aquí',
            descripcion: 'La clase deja su hueco anterior',
            onPress: () => soltada && mover.confirmarMoverArrastre(soltada),
          },
          {
            clave: 'duplicar-aqui',
            icono: 'copy',
            titulo: 'Duplicar aquí',
            descripcion: 'La original se queda donde estaba',
            tono: 'gris',
            onPress: () => soltada && mover.confirmarDuplicarArrastre(soltada),
          },
        ]}
      />
      <AccionesClaseSheet
        visible={movida !== null}
        titulo="Clase movida"
        subtitulo={`${(movida && nombreAlumno(movida.clase)) ?? 'El alumno'} · ahora ${movida?.etiqueta}`}
        onClose={mover.cerrarMovida}
        acciones={[
          {
            clave: 'avisar',
            icono: 'message-circle',
            titulo: 'Avisar al alumno por WhatsApp',
            descripcion: 'Le llega la hora nueva para que no venga a la vieja',
            onPress: () => movida && mover.avisarAlumno(movida),
          },
          {
            clave: 'luego',
            icono: 'clock',
            titulo: 'Ahora no',
            descripcion: 'La clase queda marcada con un aviso hasta que lo hagas',
            tono: 'gris',
            onPress: mover.cerrarMovida,
          },
        ]}
      />
    </>
  );
}
