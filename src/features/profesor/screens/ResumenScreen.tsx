/*
 * Lays out the instructor's home from what `useResumen` brings: today, the month and the students.
 * The three arrive separately, so each block is drawn as soon as its own part is there, and
 * `SinLlegar` takes its place while it is not. The rules choose what comes next and count the
 * signatures, and the cards only report presses, which the handlers here turn into routes. The
 * floating buttons lie outside the scrolling content and open the booking sheets.
 */
import { StyleSheet, View } from 'react-native';

import { HojasAgendar, paramsFirmaSesion, pendientesDeFirma, useHojasAgendar } from '@/features/agenda';
import { useJornadaGate } from '@/features/jornada';
import { MensajesFab } from '@/features/mensajes';
import { AvisosVehiculosBloque } from '@/features/vehiculos';
import { contar } from '@/shared/format/texto';
import { useIr } from '@/shared/navigation/useIr';
import { BotonFlotante, FLOATING_SIZE } from '@/shared/ui/basics/BotonFlotante';
import { EsquinaFlotante } from '@/shared/ui/basics/EsquinaFlotante';
import { Pantalla } from '@/shared/ui/screen/Pantalla';
import { Recarga } from '@/shared/ui/screen/Recarga';
import { useApartar } from '@/shared/ui/screen/useApartar';
import { Cargando } from '@/shared/ui/states/Cargando';
import { SinActualizar } from '@/shared/ui/states/SinActualizar';
import { space, tone } from '@/shared/ui/theme/tokens';

import { Acceso } from '../components/resumen/Acceso';
import { Saludo } from '../components/resumen/Saludo';
import { SinLlegar } from '../components/resumen/SinLlegar';
import { TarjetaCifras } from '../components/resumen/TarjetaCifras';
import { TarjetaHoy } from '../components/resumen/TarjetaHoy';
import { TarjetaSiguiente } from '../components/resumen/TarjetaSiguiente';
import { useResumen } from '../hooks/useResumen';
import { type FilaDeHoy, horasVacaciones, siguienteDe } from '../rules/resumen';
import { algunosNombres } from '../rules/textos';

/** The instructor's home: the day and the month at a glance. */
export function ResumenScreen() {
  const ir = useIr();
  // `ahora` is one reading shared by the whole render, so that the cards and the counts agree on
  // what is past.
  const { dia, ahora, hoy, mes, alumnos, consultas, cargando, antiguo, recarga } = useResumen();
  const conJornada = useJornadaGate();
  // The sheets are mounted only once `usadas` is set, so a visit that books nothing doesn't pay
  // for them.
  const hojas = useHojasAgendar();
  // Ties the scroll to the floating corner: `alDesplazar` hears the scrolling and `x` moves the
  // buttons.
  const botones = useApartar();

  // Undefined without today's agenda, and null when there is nothing to announce; both leave the
  // card out. A free day is an object of type 'libre', so it does get its card.
  const siguiente = hoy && siguienteDe(hoy, mes, ahora);
  // Read from the month, which means no row for signatures until the month is there.
  const sinFirma = mes && pendientesDeFirma(mes, ahora);
  // Classes and sessions count alike: 2 classes and 1 session make "3 firmas pendientes". At 0 the
  // row is not drawn.
  const firmas = sinFirma ? sinFirma.clases.length + sinFirma.sesiones.length : 0;
  // Either agenda names the instructor, so the link to the billable hours works with just one of
  // them loaded.
  const profesor = mes?.profesor ?? hoy?.profesor;

  const abrirAgenda = () => ir('/(app)/(profesor)/(tabs)/agenda');
  const abrirClase = (id: number) => ir({ pathname: '/(app)/(profesor)/clase/[id]', params: { id } });
  // The signatures row passes `pendientes` as the string '1', as route params travel as text; the
  // two cards of figures leave it out.
  const abrirImpartidas = (params: { periodo: 'hoy' | 'mes'; pendientes?: '1' }) =>
    ir({ pathname: '/(app)/(profesor)/clases-impartidas', params });
  // A class opens its own screen, and a session opens its signature if it can be signed. Events
  // and the other sessions have no screen to go to from here, so they lead to the agenda.
  function abrirFila(fila: FilaDeHoy) {
    if (fila.tipo === 'clase') return abrirClase(fila.clase.id);
    // Both checks are needed before the route below: they leave `fila` as a session, which
    // `paramsFirmaSesion` takes.
    if (fila.tipo === 'evento' || !fila.sesion.firmable) return abrirAgenda();
    ir({
      pathname: '/(app)/(profesor)/sesion-firma/[idSesion]',
      params: paramsFirmaSesion(fila.sesion),
    });
  }

  // Comes after the hooks, which React needs called in the same order on each render. Past this
  // point any of the three parts may still be lacking, hence the checks on each.
  if (cargando) return <Cargando color={tone.navy} />;
  return (
    <View style={styles.pantalla}>
      <Pantalla
        refreshControl={<Recarga {...recarga} />}
        alDesplazar={botones.alDesplazar}
        contentStyle={styles.contenido}
      >
        <Saludo dia={dia} ahora={ahora} />
        {antiguo ? <SinActualizar onRetry={recarga.onRefresh} loading={recarga.refreshing} /> : null}
        {siguiente ? (
          <TarjetaSiguiente siguiente={siguiente} ahora={ahora} onClase={abrirClase} onAgenda={abrirAgenda} />
        ) : null}
        {hoy ? null : <SinLlegar consulta={consultas.hoy}>No se pudo cargar tu agenda de hoy.</SinLlegar>}
        {hoy || mes ? (
          <View style={styles.cifras}>
            {hoy ? (
              <TarjetaCifras
                titulo="HOY"
                periodo={hoy}
                ahora={ahora}
                onPress={() => abrirImpartidas({ periodo: 'hoy' })}
              />
            ) : null}
            {mes ? (
              <TarjetaCifras
                titulo="ESTE MES"
                periodo={mes}
                ahora={ahora}
                vacaciones={horasVacaciones(mes)}
                onPress={() => abrirImpartidas({ periodo: 'mes' })}
              />
            ) : null}
          </View>
        ) : null}
        {mes ? null : <SinLlegar consulta={consultas.mes}>No se pudo cargar tu agenda del mes.</SinLlegar>}
        {conJornada ? (
          <Acceso
            icon="clock"
            titulo="Mi jornada — fichar entrada/salida"
            label="Mi jornada, fichar entrada o salida"
            hint="Abre la pantalla de fichaje"
            onPress={() => ir('/(app)/mi-jornada')}
          />
        ) : null}
        {firmas > 0 ? (
          <Acceso
            aviso
            icon="edit-3"
            titulo={contar(firmas, 'firma pendiente', 'firmas pendientes')}
            onPress={() => abrirImpartidas({ periodo: 'mes', pendientes: '1' })}
          />
        ) : null}
        <AvisosVehiculosBloque />
        {hoy ? (
          <TarjetaHoy
            hoy={hoy}
            ahora={ahora}
            onFila={abrirFila}
            onFichaje={() => ir('/(app)/fichaje-profesor')}
            onAgenda={abrirAgenda}
          />
        ) : null}
        {profesor ? (
          <Acceso
            icon="bar-chart-2"
            titulo="Resumen facturable del mes"
            onPress={() =>
              ir({
                pathname: '/(app)/profesor-horas/[personaId]',
                params: {
                  personaId: String(profesor.persona_id),
                  nombre: profesor.nombre_completo || 'Mis horas',
                },
              })
            }
          />
        ) : null}
        {alumnos ? (
          <Acceso
            icon="users"
            titulo="Mis alumnos"
            detalles={[contar(alumnos.length, 'asignado'), algunosNombres(alumnos)]}
            onPress={() => ir('/(app)/(profesor)/(tabs)/alumnos')}
          />
        ) : (
          <SinLlegar consulta={consultas.alumnos}>No se pudieron cargar tus alumnos.</SinLlegar>
        )}
      </Pantalla>
      <EsquinaFlotante x={botones.x}>
        <MensajesFab />
        <BotonFlotante label="Agendar clase" onPress={() => hojas.abrir('clase')} />
      </EsquinaFlotante>
      {hojas.usadas ? (
        <HojasAgendar hojas={hojas} onVerMisSolicitudes={() => ir('/(app)/(profesor)/mis-solicitudes')} />
      ) : null}
    </View>
  );
}

/**
 * The bottom padding is twice a button with its gap, plus `space.l`: another button in the corner
 * needs one more share. `cifras` sets today and the month side by side, and a lone card gets the
 * row to itself.
 */
const styles = StyleSheet.create({
  pantalla: { flex: 1 },
  // The last row can be scrolled clear of the two buttons.
  contenido: { gap: space.m, paddingBottom: 2 * (FLOATING_SIZE + space.m) + space.l },
  cifras: { flexDirection: 'row', gap: space.m },
});
