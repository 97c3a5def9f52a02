/*
 * Runs the kiosk on a day with courses. The device's queued marks are laid over the platform's
 * students first, and the counts, views and sheets all work from that merged list. From it the
 * screen picks the signature list, a notice that no face can be recognised, or the camera. Faces
 * and signatures both end in useFicharKiosko, whose resultado feeds the overlay. The open sheet is
 * kept here because it also pauses the camera.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  aplanarAlumnos,
  CamaraDelDia,
  colaKiosko,
  FichajeOverlay,
  type JornadaKiosko,
  textoHanFichado,
  textoPendientes,
  useMarcas,
} from '@/features/fichaje';
import { unir } from '@/shared/format/texto';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';

import type { DiaKiosko } from '../hooks/useDiaKiosko';
import { useFicharKiosko } from '../hooks/useFicharKiosko';
import { lineaDispositivo } from '../rules/textos';
import { EsquinaOculta } from './EsquinaOculta';
import { type HojaKiosko, HojasKiosko } from './HojasKiosko';
import { VistaEstado } from './VistaEstado';
import { VistaFirma } from './VistaFirma';

/**
 * The button's label is also quoted in the texts that point to it, so both must come from here.
 */
const FIRMAR = 'No aparezco / Firmar';

interface RelojKioskoProps {
  dia: DiaKiosko;
  jornada: JornadaKiosko;
  /** How many events wait to be sent. */
  pendientes: number;
  onSalir: () => void;
}

/** A day with courses. Its sheets and its result outlive a change of view, as when the first consent brings the camera. */
export function RelojKiosko({ dia, jornada, pendientes, onSalir }: RelojKioskoProps) {
  const { isLoading, error } = dia;
  const marcasDe = useMarcas(colaKiosko, jornada.fecha);
  // Builds new objects and leaves the day's data as it came. The same marks then reach the list,
  // the count and the sheets.
  const jornadas = jornada.jornadas.map((curso) => ({
    ...curso,
    alumnos: curso.alumnos.map((alumno) => ({
      ...alumno,
      fichajes: marcasDe(alumno.inscripcionId, alumno.fichajes),
    })),
  }));
  const alumnos = aplanarAlumnos({ jornadas });
  // Recognition needs an accepted consent and a reference photo. A student with consent but no
  // photo is left out here, yet stays in alumnos and can sign.
  const conCara = alumnos.filter(
    (alumno) => alumno.consentimiento === 'aceptado' && alumno.fotoReferenciaUrl,
  );
  // Gets the full list, not conCara, because signatures come from students without a usable face
  // as well.
  const { resultado, mostrar, porCara, porFirma } = useFicharKiosko(dia, jornada.fecha, alumnos);
  const [hoja, setHoja] = useState<HojaKiosko | null>(null);
  const dispositivo = lineaDispositivo(jornada);
  const recargar = dia.reload;
  const abrirLista = () => setHoja({ tipo: 'lista' });

  function alConsentir(presente: boolean) {
    // The message speaks to the student in front of the screen. If the sheet had already gone,
    // somebody else may be there, so only the reload happens.
    if (presente)
      mostrar({
        variante: 'info',
        titulo: 'Consentimiento registrado',
        subtitulo: 'Mira a la cámara para fichar',
      });
    // Needed in both cases: it is the reloaded day that can bring the new consent into conCara,
    // and with the first one the camera.
    recargar();
  }

  // Tested before conCara, so in this mode the camera stays off even when there are faces to
  // recognise. A name picked in this view opens the signature directly, without the consent
  // question.
  const porFirmas = jornada.modo === 'firma';
  // The camera is active only with no load running, no error, no sheet open and no result on show,
  // so a face passing by cannot clock in behind a sheet. The hidden corner is left out of the
  // notice view alone, which has its own exit button.
  return (
    <View style={styles.pantalla}>
      {porFirmas ? (
        <VistaFirma
          dispositivo={dispositivo}
          recuento={unir(textoHanFichado(alumnos), textoPendientes(pendientes))}
          jornadas={jornadas}
          loading={isLoading}
          failed={error !== null}
          onSelect={(alumno) => setHoja({ tipo: 'firma', alumno })}
          onActualizar={recargar}
        />
      ) : conCara.length === 0 ? (
        <VistaEstado
          icon="user-x"
          dispositivo={dispositivo}
          title="Reconocimiento facial no disponible"
          text={`Ningún alumno con reconocimiento facial disponible (consentimiento aceptado y foto). Usa «${FIRMAR}» para fichar.`}
          onSalir={onSalir}
        >
          <Button size="lg" onPress={abrirLista}>
            {FIRMAR}
          </Button>
          <Button size="lg" variant="outline" loading={isLoading} onPress={recargar}>
            Reintentar
          </Button>
        </VistaEstado>
      ) : (
        <CamaraDelDia
          alumnos={conCara}
          getEmbedding={dia.getEmbedding}
          activo={!isLoading && !error && !hoja && !resultado}
          onReconocido={porCara}
          prep={dia.prep}
          pendientes={pendientes}
          textoBoton={FIRMAR}
          onFirmar={abrirLista}
          cabecera={
            <>
              <Text tone="white" figures style={styles.centrado}>
                {dispositivo}
              </Text>
              <Text variant="display" tone="white" figures style={styles.centrado}>
                {textoHanFichado(alumnos)}
              </Text>
              {error ? (
                <Text strong tone="white" style={styles.centrado}>
                  Sin conexión — usa «{FIRMAR}»
                </Text>
              ) : null}
            </>
          }
        />
      )}
      {porFirmas || conCara.length > 0 ? <EsquinaOculta onSalir={onSalir} /> : null}
      <FichajeOverlay data={resultado} />
      <HojasKiosko
        jornada={{ ...jornada, jornadas }}
        hoja={hoja}
        onHoja={setHoja}
        onFirma={porFirma}
        onConsentimiento={alConsentir}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  pantalla: { flex: 1 },
  centrado: { textAlign: 'center' },
});
