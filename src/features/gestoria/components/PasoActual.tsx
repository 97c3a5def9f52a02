/*
 * Maps the current step to the component that captures it. The summary is handled first; the other
 * steps go through a switch where the two parties, buyer and seller, share a component and differ
 * by `rol`. Values come from the draft and results go back through the operations of `captura`,
 * which leads to a new draft and a new render.
 */
import type { CapturaTramite } from '../hooks/useCapturaTramite';
import { pasoFotoDe, ROLES } from '../rules/pasos';
import type { PendienteOficina } from '../services/tramites';
import type { BorradorTramite, PasoCaptura, TipoDocumentoTramite } from '../types';
import { NfcParteStep } from './chip/NfcParteStep';
import { ContratoStep } from './firma/ContratoStep';
import { DatosVehiculoStep } from './pasos/DatosVehiculoStep';
import { DocScanStep } from './pasos/DocScanStep';
import { ElegirParteStep } from './pasos/ElegirParteStep';
import { FotoParteStep } from './pasos/FotoParteStep';
import { TelefonosStep } from './pasos/TelefonosStep';
import { ResumenStep } from './resumen/ResumenStep';

/**
 * Keyed by the step's own name, so the switch can look its texts up directly. A further paper step
 * needs an entry here as well as a case there.
 */
const PAPELES = {
  ficha_tecnica: {
    titulo: 'Ficha técnica',
    descripcion: 'Escanea la ficha técnica del vehículo (ambas caras si aplica).',
    maxPaginas: 4,
  },
  permiso_circulacion: {
    titulo: 'Permiso de circulación',
    descripcion: 'Escanea el permiso de circulación del vehículo.',
    maxPaginas: 2,
  },
  padron_comprador: {
    titulo: 'Padrón del comprador',
    descripcion:
      'El domicilio del comprador no coincide con el del DNI. Escanea el certificado de empadronamiento.',
    maxPaginas: 3,
  },
  factura_venta: {
    titulo: 'Factura de venta del vendedor',
    descripcion: 'Vendedor profesional: escanea su factura de venta.',
    maxPaginas: 5,
  },
};

interface PasoActualProps {
  /**
   * The summary is not one of the capture steps, so it is added to the type here.
   */
  paso: PasoCaptura | 'resumen';
  borrador: BorradorTramite;
  captura: CapturaTramite;
  contratoEnPapel: boolean;
  pendientesOficina: readonly PendienteOficina[];
}

/** Gives a step its values and the engine's operations: no step changes the draft itself. */
export function PasoActual({ paso, borrador, captura, contratoEnPapel, pendientesOficina }: PasoActualProps) {
  if (paso === 'resumen')
    return (
      <ResumenStep
        borrador={borrador}
        pendientesOficina={pendientesOficina}
        onIrAPaso={captura.irAPaso}
        onSetMatricula={captura.setMatricula}
        onSetNotas={captura.setNotas}
        onGuardar={() => void captura.guardar()}
        onReintentar={() => void captura.reintentarGuardado()}
        onConfirmarDuplicados={() => void captura.confirmarDuplicadosYGuardar()}
        onCancelarDuplicados={captura.cancelarConfirmacionDuplicados}
      />
    );

  // Anything that does not end in '_comprador' yields 'vendedor', 'contrato' too. The value
  // therefore means something only in the cases that belong to one party.
  const rol = paso.endsWith('_comprador') ? 'comprador' : 'vendedor';
  const saltar = () => captura.saltarPaso(paso);
  // A document not captured yet gives an empty list, so callers can spread the result without a
  // check.
  const paginasDe = (tipo: TipoDocumentoTramite) =>
    borrador.documentos.find((documento) => documento.tipo === tipo)?.paginas ?? [];

  // The summary has already returned, so TypeScript knows that `paso` is a capture step and can
  // check each case label.
  switch (paso) {
    case 'parte_comprador':
    case 'parte_vendedor':
      // The party counts as having its DNI when the draft's order holds no photo step for it.
      return (
        <ElegirParteStep
          rol={rol}
          actual={borrador[rol]}
          actualTieneDni={!borrador.orden.includes(pasoFotoDe(rol))}
          onElegir={captura.elegirParte}
        />
      );
    case 'nfc_comprador':
    case 'nfc_vendedor':
      // A failed reading is recorded apart from a skip by choice: only the reason 'fallido' marks
      // the step as failed, any other one skips it.
      return (
        <NfcParteStep
          rol={rol}
          onConfirmar={captura.confirmarNfc}
          onSaltar={(motivo) => (motivo === 'fallido' ? captura.marcarPasoFallido(paso) : saltar())}
        />
      );
    case 'foto_dni_comprador':
    case 'foto_dni_vendedor':
      // True once the draft holds data read from this party's chip, so the step can tell that the
      // identity is already known.
      return (
        <FotoParteStep
          rol={rol}
          identidadPorChip={Boolean(borrador[rol].datosChip)}
          onCapturado={captura.registrarDocumento}
          onSaltar={saltar}
        />
      );
    case 'ficha_tecnica':
    case 'permiso_circulacion':
    case 'padron_comprador':
    case 'factura_venta':
      // The step's name doubles as the document type, which is why `paso` is passed as `tipo`.
      return (
        <DocScanStep
          tipo={paso}
          {...PAPELES[paso]}
          onCapturado={captura.registrarDocumento}
          onSaltar={saltar}
        />
      );
    case 'datos_vehiculo':
      // Pages of the circulation permit come first, then those of the technical sheet. Either part
      // may be empty when its step was skipped.
      return (
        <DatosVehiculoStep
          inicial={borrador}
          paginasVehiculo={[...paginasDe('permiso_circulacion'), ...paginasDe('ficha_tecnica')]}
          onGuardar={captura.guardarDatosVehiculo}
          onSaltar={saltar}
        />
      );
    case 'contrato':
      // The step hands over pages only; the document type is fixed here.
      return (
        <ContratoStep
          soloPapel={contratoEnPapel}
          partes={borrador}
          onEscaneado={(paginas) => captura.registrarDocumento('contrato', paginas)}
          onFirmaWhatsapp={captura.elegirFirmaWhatsapp}
          onSaltar={saltar}
        />
      );
    case 'telefono_comprador':
    case 'telefono_vendedor':
      // Both phone steps give the same element, so moving between them keeps the component
      // mounted. Only parties whose phone step is in the order are asked: with 'telefono_vendedor'
      // alone, `roles` is ['vendedor'].
      return (
        <TelefonosStep
          roles={ROLES.filter((de) => borrador.orden.includes(`telefono_${de}`))}
          inicialComprador={borrador.comprador.telefono}
          inicialVendedor={borrador.vendedor.telefono}
          onGuardar={captura.guardarTelefonos}
        />
      );
  }
}
