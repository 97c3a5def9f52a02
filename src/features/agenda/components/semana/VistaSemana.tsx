import { useState } from 'react';

import { Carga } from '@/shared/ui/states/Carga';

import type { AgendaCargada } from '../../hooks/dia/useAgendaCargada';
import type { DiaAgenda } from '../../hooks/dia/useDiaAgenda';
import type { HojaAgendar, HuecoElegido } from '../../hooks/reserva/useHojasAgendar';
import type { MoverClase } from '../../hooks/semana/useMoverClase';
import { useMoverEvento } from '../../hooks/semana/useMoverEvento';
import type { PilaBloques } from '../../rules/bloques';
import type { SesionCurso } from '../../services/agenda';
import type { AccionesAgenda } from '../dia/AccionesAgenda';
import { SwipeSemana } from '../dia/SwipeSemana';
import { AgendaSemanaGrid } from './AgendaSemanaGrid';
import { HojaHueco } from './HojaHueco';
import { HojaPila } from './HojaPila';
import { HojaSesion } from './HojaSesion';
import { tocar, type Toques } from './toques';

interface VistaSemanaProps {
  dia: DiaAgenda;
  agenda: AgendaCargada;
  acciones: AccionesAgenda;
  /** The host's: its marks and its questions outlive a visit to a day's list. */
  mover: MoverClase;
  onAgendar: (hoja: HojaAgendar, hueco: HuecoElegido) => void;
}

/** Null for a time that has passed. */
function huecoPorVenir(fecha: Date, minutos: number): HuecoElegido | null {
  const pasado = new Date(fecha).setMinutes(minutos) < Date.now();
  return pasado ? null : { fecha, hora: Math.floor(minutos / 60), minuto: minutos % 60 };
}

/** The selected day's week as a grid, which a swipe turns to the next or the one before. */
export function VistaSemana({ dia, agenda, acciones, mover, onAgendar }: VistaSemanaProps) {
  const [arrastrando, setArrastrando] = useState(false);
  const [hueco, setHueco] = useState<HuecoElegido | null>(null);
  const [pila, setPila] = useState<PilaBloques | null>(null);
  const [sesion, setSesion] = useState<SesionCurso | null>(null);
  const { moverEventoPorArrastre, eventoArrastrable } = useMoverEvento();
  const toques: Toques = {
    onOpenClase: acciones.onAbrirClase,
    onFirmarSesion: acciones.onFirmarSesion,
    onLongPressClase: acciones.onMenuClase,
    onLongPressSesion: setSesion,
    onLongPressEvento: acciones.onAbrirEvento,
  };
  return (
    <>
      <SwipeSemana capture deshabilitado={arrastrando} onCambiar={(sentido) => dia.avanzar(7 * sentido)}>
        <Carga query={agenda.consultaDe(agenda.semana)} error={{ title: 'No se pudo cargar esta semana' }}>
          {() => (
            <AgendaSemanaGrid
              dias={agenda.semana}
              clases={agenda.clases}
              sesionesByDay={agenda.sesionesByDay}
              eventosByDay={agenda.eventosByDay}
              hoy={dia.hoy}
              ahora={agenda.ahora}
              movidasSinAvisar={mover.movidasSinAvisar}
              refrescando={agenda.recarga.refreshing}
              onRefrescar={agenda.recarga.onRefresh}
              onSelectDia={dia.abrir}
              onSelectHueco={(fecha, minutos) => setHueco(huecoPorVenir(fecha, minutos))}
              {...toques}
              onOpenPila={setPila}
              eventoArrastrable={eventoArrastrable}
              onMoverClase={mover.moverClasePorArrastre}
              onMoverEvento={moverEventoPorArrastre}
              onArrastreCambia={setArrastrando}
            />
          )}
        </Carga>
      </SwipeSemana>
      {/* Outside the swipe, which on a phone would claim the touches of a sheet inside it. */}
      <HojaPila
        pila={pila}
        ahora={agenda.ahora}
        onClose={() => setPila(null)}
        onElegir={(bloque) => tocar(bloque, toques)}
      />
      <HojaHueco hueco={hueco} onClose={() => setHueco(null)} onElegir={onAgendar} />
      <HojaSesion sesion={sesion} onClose={() => setSesion(null)} onFirmar={acciones.onFirmarSesion} />
    </>
  );
}
