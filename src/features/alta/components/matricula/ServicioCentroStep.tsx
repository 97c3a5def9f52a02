/*
 * Asks first for the service and then for the centre, and hands both to onElegir as one choice.
 * Setting servicio brings up the second question and feeds the centres query, whose answer
 * decidirCentro turns into a centre to jump to, one to mark and a list. With a centre to jump to,
 * an effect makes the choice without a tap while a loading sign stands in for the list. If the
 * step is still there once that has settled, the list appears and the user can tap.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { type Centro, nombreCentro, useCentrosPerfil } from '@/features/contactos';
import { FilaPaso } from '@/shared/ui/basics/FilaPaso';
import type { NombreIcono } from '@/shared/ui/basics/Icono';
import { SegundoToque } from '@/shared/ui/layers/SegundoToque';
import { Cargando } from '@/shared/ui/states/Cargando';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';

import { useCentrosDeServicio } from '../../queries';
import { decidirCentro } from '../../rules/decidirCentro';
import { type EleccionServicio, Servicio } from '../../types';
import { Fallo } from '@/shared/ui/states/Fallo';
import { Paso } from '@/shared/ui/screen/Paso';

/**
 * Being a Record over Servicio, it fails to compile if a service has no entry. The rows follow the
 * order of Servicio.options, not the order here.
 */
const SERVICIOS: Record<Servicio, { icon: NombreIcono; title: string; detail: string }> = {
  autoescuela: { icon: 'award', title: 'Matrícula de autoescuela', detail: 'Permiso, tarifa y firma' },
  formacion: { icon: 'book-open', title: 'Un curso', detail: 'Formación, CAP, puntos' },
  gestoria: { icon: 'briefcase', title: 'Un trámite de gestoría', detail: 'Transferencias y servicios' },
  contacto: {
    icon: 'user-plus',
    title: 'Solo crear el contacto',
    detail: 'Profesor, proveedor… sin servicio',
  },
};

interface ServicioCentroStepProps {
  persona: string;
  /** A sheet is being created: nothing else can be chosen. */
  creando: boolean;
  /** Settles once the choice has been dealt with. If the step is still there by then, it failed. */
  onElegir: (eleccion: EleccionServicio) => Promise<void>;
  onAtras: () => void;
}

export function ServicioCentroStep({ persona, creando, onElegir, onAtras }: ServicioCentroStepProps) {
  const [servicio, setServicio] = useState<Servicio | null>(null);
  // creando is one flag for the whole step, so the tapped id is needed to tell which row shows the
  // loading sign.
  const [tocado, setTocado] = useState<number | null>(null);
  /** The last service whose only centre was chosen without a tap, and the last for which that came to nothing. */
  const automatico = useRef<Servicio | null>(null);
  const [fallido, setFallido] = useState<Servicio | null>(null);
  const centros = useCentrosDeServicio(servicio);
  const { salto, propuesto, lista } = decidirCentro(centros.data?.centros, useCentrosPerfil().centroId);

  const elegir = (elegido: Servicio, centro: Centro) =>
    onElegir({ servicio: elegido, centroId: centro.id_centro, centroNombre: nombreCentro(centro) });

  // The effect event calls the elegir of the latest render, and with it the latest onElegir,
  // without being a dependency: a new callback from the parent does not run the effect again.
  const saltar = useEffectEvent(elegir);
  useEffect(() => {
    // Keeps a refetch that brings a new salto object from choosing a second time. If 'formacion'
    // came to nothing and the user goes back and picks it again straight away, the ref still holds
    // it, so no new attempt starts and the list is shown.
    if (!servicio || !salto || automatico.current === servicio) return;
    // Marked before the call, so a run of the effect while the promise is pending finds the
    // service already taken.
    automatico.current = servicio;
    void saltar(servicio, salto).then(() => setFallido(servicio));
  }, [servicio, salto]);

  return (
    <>
      {servicio === null ? (
        <Paso title="¿Qué viene a hacer?" text={persona} exit={{ disabled: creando, onPress: onAtras }}>
          {Servicio.options.map((uno) => (
            <FilaPaso key={uno} {...SERVICIOS[uno]} disabled={creando} onPress={() => setServicio(uno)} />
          ))}
        </Paso>
      ) : (
        <Paso
          title="¿En qué centro?"
          text={SERVICIOS[servicio].title}
          exit={{ disabled: creando, onPress: () => setServicio(null) }}
        >
          {centros.isLoading || (salto && (creando || fallido !== servicio)) ? (
            <Cargando />
          ) : (
            <>
              <Fallo text={centros.error && 'No se pudieron cargar los centros.'} onRetry={centros.refetch} />
              {centros.isSuccess && lista.length === 0 ? (
                <LineaAviso tone="muted">Tu perfil no tiene centros que ofrezcan este servicio.</LineaAviso>
              ) : null}
              {lista.map((centro) => (
                <FilaPaso
                  key={centro.id_centro}
                  icon="map-pin"
                  title={nombreCentro(centro)}
                  detail={centro === propuesto ? 'Trabajando aquí' : undefined}
                  disabled={creando}
                  loading={creando && tocado === centro.id_centro}
                  onPress={() => {
                    setTocado(centro.id_centro);
                    void elegir(servicio, centro);
                  }}
                />
              ))}
            </>
          )}
        </Paso>
      )}
      <SegundoToque key={servicio} />
    </>
  );
}
