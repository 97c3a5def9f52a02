/*
 * Lists the instructor's contracts, live or all, and starts the two actions a card offers.
 * Registering a class leads to the attendance of today's class if there is one, and otherwise to
 * the agenda to create it. Cancelling goes through `useCancelacion`, whose contract drives the
 * dialog: a card sets it and closing the dialog sets it back to null.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { Text } from '@/shared/ui/basics/Text';
import { showToast } from '@/shared/ui/feedback/showToast';
import { useRecarga } from '@/shared/ui/screen/useRecarga';
import { Vacio } from '@/shared/ui/states/Vacio';

import { BOLSA_COLOR } from '../colores';
import { CancelarContratoModal } from '../components/contratos/CancelarContratoModal';
import { ContratoCard } from '../components/contratos/ContratoCard';
import { ListaBolsa } from '../components/ListaBolsa';
import { Segmented } from '../components/Segmented';
import { useCancelacion } from '../hooks/useCancelacion';
import { useContratos, useReleerContratos } from '../queries';
import { textoCabeceraContratos } from '../rules/contratos';
import type { ContratoBolsa, FiltroContratos } from '../services/contratos';

const ASISTENCIA_ROUTE = '/(app)/(profesor)/asistencia/[claseId]';
const AGENDA_ROUTE = '/(app)/(profesor)/(tabs)/agenda';

/**
 * `as const` keeps the values as literals, so that what the control sends back fits
 * `FiltroContratos`.
 */
const FILTROS = [
  { value: 'vivos', label: 'Vivos' },
  { value: 'todos', label: 'Todos' },
] as const;

/** The agenda opens its booking sheet once for each `t`. */
const peticionDeReserva = () => ({ agendar: '1', t: String(Date.now()) });

export function ContratosScreen() {
  const router = useRouter();
  const estaDelante = useEstaDelante();
  // Chooses what the query asks for and also which title an empty list gets, since having no live
  // contracts does not mean having none.
  const [filtro, setFiltro] = useState<FiltroContratos>('vivos');
  const contratos = useContratos(filtro);
  useReleerContratos();
  const recarga = useRecarga(contratos);
  const cancelacion = useCancelacion();

  function registrarClase({ clase_hoy_id, alumno }: ContratoBolsa) {
    // Asked at the moment of the press, not at render, so a late tap does not navigate again from
    // a screen that is already covered.
    if (!estaDelante()) return;
    const alumnoNombre = alumno.nombre_completo;
    // Compared with null rather than by truthiness, so an id of 0 would still count as a class.
    // Route params are texts, hence the `String`.
    if (clase_hoy_id !== null)
      return router.push({
        pathname: ASISTENCIA_ROUTE,
        params: { claseId: String(clase_hoy_id), alumnoNombre },
      });
    router.navigate({ pathname: AGENDA_ROUTE, params: peticionDeReserva() });
    // The agenda's params do not carry the student, so this notice is what tells the instructor
    // whom to book.
    showToast(`Crea la clase con ${alumnoNombre} y fírmala al terminar`, 'info');
  }

  return (
    <>
      <ListaBolsa
        consulta={contratos}
        recarga={recarga}
        idDe={(contrato) => contrato.id}
        cabecera={
          <>
            <Text variant="caption" tone="muted">
              {textoCabeceraContratos(contratos.data)}
            </Text>
            <Segmented options={FILTROS} value={filtro} onChange={setFiltro} activeColor={BOLSA_COLOR} />
          </>
        }
        error="No se han podido cargar tus contratos."
        vacio={
          <Vacio
            icon="file-text"
            title={filtro === 'vivos' ? 'No tienes contratos vivos' : 'Todavía no tienes contratos'}
            text="Cuando confirmes a un candidato y firme, su contrato aparecerá aquí."
          />
        }
      >
        {(contrato) => (
          <ContratoCard
            contrato={contrato}
            onRegistrarClase={() => registrarClase(contrato)}
            onCancelar={() => cancelacion.mostrar(contrato)}
          />
        )}
      </ListaBolsa>
      <CancelarContratoModal
        contrato={cancelacion.contrato}
        busy={cancelacion.busy}
        error={cancelacion.error}
        onCancel={() => cancelacion.mostrar(null)}
        onConfirm={cancelacion.confirmarCancelacion}
      />
    </>
  );
}
