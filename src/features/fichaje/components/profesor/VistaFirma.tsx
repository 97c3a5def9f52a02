/*
 * Shows a course's students for signing, under a header with the shift, the count of those who
 * have clocked and a line to retry failed reads. A tap only reports the student through
 * `onSelect`; the signature itself is taken by the caller. The list gets a single course, so it
 * draws no course title, and the name is left to `cabecera`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { unir } from '@/shared/format/texto';
import { Text } from '@/shared/ui/basics/Text';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { SinActualizar } from '@/shared/ui/states/SinActualizar';
import { gutter } from '@/shared/ui/theme/breakpoints';
import { columna } from '@/shared/ui/theme/columna';
import { space } from '@/shared/ui/theme/tokens';

import type { DiaProfesor } from '../../hooks/useDiaProfesor';
import { textoHanFichado, textoPendientes } from '../../rules/recuento';
import { type CursoDelDia, textoTurnos, turnoQueManda } from '../../rules/turnos';
import type { AlumnoDelDia } from '../../types';
import { AlumnosLista } from '../lista/AlumnosLista';

interface VistaFirmaProps {
  cabecera: ReactNode;
  curso: CursoDelDia;
  /** When clocking started, as 09:30: it decides the shift. */
  desde: string;
  dia: DiaProfesor;
  pendientes: number;
  onSelect: (alumno: AlumnoDelDia) => void;
}

/** The clock of a course without face recognition: students tap their name and sign. */
export function VistaFirma({ cabecera, curso, desde, dia, pendientes, onSelect }: VistaFirmaProps) {
  // Chosen by the starting time and not the present one, so the shift shown does not change as the
  // lesson goes on. Its number is added only when the course has several; without a matching shift
  // the line is left out.
  const turno = turnoQueManda(curso.turnos, desde);
  return (
    <Pantalla headerless scroll={false}>
      <View style={styles.cabecera}>
        {cabecera}
        {turno ? (
          <Text strong figures>
            {unir(curso.turnos.length > 1 && `Turno ${turno.numero}`, textoTurnos([turno]))}
          </Text>
        ) : null}
        <Text variant="caption" tone="muted" figures>
          {unir(textoHanFichado(dia.alumnos), 'toca un nombre para firmar', textoPendientes(pendientes))}
        </Text>
        {dia.falloDia || dia.falloAlumnos ? (
          <SinActualizar onRetry={dia.reintentar} loading={dia.leyendoDia} />
        ) : null}
      </View>
      <AlumnosLista jornadas={[{ ...curso, alumnos: dia.alumnos }]} conFoto onSelect={onSelect} />
    </Pantalla>
  );
}

const styles = StyleSheet.create({
  cabecera: { ...columna, paddingHorizontal: gutter, paddingVertical: space.s },
});
