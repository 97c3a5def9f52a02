/*
 * Shows the client of an invoice in a button and opens the sheet that finds or creates one. Each
 * choice takes a number when it starts, and its client is passed on only if no later choice has
 * started.
 */
import { useRef, useState } from 'react';

import { CampoBoton } from '@/shared/ui/forms/CampoBoton';
import { CadaApertura } from '@/shared/ui/layers/CadaApertura';

import type { FormularioVenta } from '../../rules/formularioVenta';
import type { ClienteVenta } from '../../services/clientes';
import { HojaCliente } from './HojaCliente';

const SIN_CLIENTE = 'Elegir cliente';

interface ClienteSelectorProps {
  valor: FormularioVenta['cliente'];
  onChange: (cliente: ClienteVenta) => void;
  error?: string | null;
  disabled: boolean;
}

export function ClienteSelector({ valor, onChange, error, disabled }: ClienteSelectorProps) {
  const [abierta, setAbierta] = useState(false);
  // A ref, since the count must be current inside callbacks made in earlier renders, and changing
  // it needs no new render.
  const elecciones = useRef(0);
  const nombre = valor?.nombre.trim() ?? '';

  // A creation may end after its sheet was closed: its client then counts unless another was chosen meanwhile.
  function empezarEleccion() {
    // If a creation takes 1 and a client is then picked with 2, the creation ends to find 2 and
    // its client is not passed on.
    elecciones.current += 1;
    const esta = elecciones.current;
    return (cliente: ClienteVenta) => {
      if (elecciones.current === esta) onChange(cliente);
    };
  }

  return (
    <>
      <CampoBoton
        icon="user"
        value={nombre}
        detail={valor?.nif}
        placeholder={SIN_CLIENTE}
        accessibilityLabel={`Cliente: ${nombre || SIN_CLIENTE}`}
        accessibilityHint="Buscar o crear el cliente"
        error={error}
        disabled={disabled}
        onPress={() => setAbierta(true)}
      />
      <CadaApertura visible={abierta}>
        <HojaCliente visible={abierta} onClose={() => setAbierta(false)} empezarEleccion={empezarEleccion} />
      </CadaApertura>
    </>
  );
}
