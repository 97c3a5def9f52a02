/*
 * Searches the clients of the company and creates new ones, on top of a shared sheet for third
 * parties. That sheet supplies name and NIF, while the optional email is kept here, as it is an
 * extra field. Picking delivers the client at once and closes; creating delivers it when the
 * server answers, which may be after the sheet was closed.
 */
import { useState } from 'react';

import { HojaTercero, mensajeDeError } from '@/features/finanzas/base';
import { unir } from '@/shared/format/texto';
import { useSigueAbierta } from '@/shared/hooks/useSigueAbierta';
import { showToast } from '@/shared/ui/feedback/showToast';
import { Campo } from '@/shared/ui/forms/Campo';

import { useCrearCliente } from '../../queriesEmision';
import { esEmailValido } from '../../rules/destinatariosEmail';
import { buscarClientes, type ClienteVenta } from '../../services/clientes';

interface HojaClienteProps {
  visible: boolean;
  onClose: () => void;
  /** Called at the tap that chooses or creates; gives what takes the client once it is known. */
  empezarEleccion: () => (cliente: ClienteVenta) => void;
}

/** Finds a client of the company, or opens a new one. */
export function HojaCliente({ visible, onClose, empezarEleccion }: HojaClienteProps) {
  const [tecleado, setTecleado] = useState('');
  const alta = useCrearCliente();
  // Asked when the creation ends, as the visible of that render may be out of date by then.
  const sigueAbierta = useSigueAbierta(visible);

  // A blank email counts as none and is left out of the request; one with a wrong format stops
  // here with a warning, before a choice is started or anything is sent.
  function crear(datos: { nombre: string; nif: string }) {
    const email = tecleado.trim() || null;
    if (email && !esEmailValido(email))
      return showToast('El email no tiene un formato válido', 'warning', 'Cliente');
    // Must come before the request: the choice is dated by the tap, so a client picked while
    // waiting wins over this one.
    const entregar = empezarEleccion();
    alta.mutateAsync(email ? { ...datos, email } : datos).then(
      ({ id }) => {
        showToast(`Cliente ${datos.nombre} listo`, 'success', 'Cliente');
        // Only the id comes from the answer; name, NIF and email are those typed, even if the
        // client already existed.
        entregar({ id, ...datos, email });
        // Closes only if the sheet is still open. On failure it stays as it was, with the email
        // still typed.
        if (sigueAbierta()) onClose();
      },
      (error: unknown) => showToast(mensajeDeError(error), 'error', 'Cliente'),
    );
  }

  return (
    <HojaTercero
      visible={visible}
      onClose={onClose}
      quien="cliente"
      clave="ventas-clientes"
      buscar={buscarClientes}
      fila={({ nombre, nif, email }) => ({ nombre, detalle: unir(nif, email) })}
      onElegir={(cliente) => {
        empezarEleccion()(cliente);
        onClose();
      }}
      alta={{
        texto: 'Nuevo cliente',
        ejemplo: 'TRANSPORTES DEL SUR SL',
        ayuda: 'Con el NIF se abre el tercero en esta sociedad. Si ya existe, se usa el que hay.',
        creando: alta.isPending,
        onCrear: crear,
        campos: (
          <Campo
            label="Email (opcional)"
            accessibilityLabel="Email del cliente"
            placeholder="facturas@ejemplo.es"
            keyboardType="email-address"
            autoCapitalize="none"
            autoCorrect={false}
            value={tecleado}
            onChangeText={setTecleado}
          />
        ),
      }}
    />
  );
}
