/*
 * Writes a new invoice, blank or prefilled from a bank credit, previews it as a draft and issues
 * it. The route parameters are turned once into `origen`, then into `inicial`, and `form` departs
 * from there; the comparison of the last two tells whether leaving would lose work. Preview and
 * approval share `comprobar`, which marks the attempt and gives a body only when the form is
 * complete. The preview goes straight to its mutation, while approval passes through the
 * confirmation of `useEmision`. Afterwards the user returns to the bank movement or lands on the
 * new invoice.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import {
  FINANCE_VENTAS,
  hayCambios,
  MarcoFormulario,
  mensajeDeError,
  type Parametro,
  prellenadoDesdeMovimiento,
  rutaMovimiento,
  rutaVenta,
  SalirSinGuardar,
  textoEmitirVenta,
  TINTES,
  useSociedad,
} from '@/features/finanzas/base';
import { hoyMadrid } from '@/shared/format/diasContables';
import { euros } from '@/shared/format/dinero';
import { hayImporte } from '@/shared/format/importes';
import { juntar } from '@/shared/format/texto';
import { useAhora } from '@/shared/hooks/useAhora';
import { useEstaDelante } from '@/shared/hooks/useEstaDelante';
import { useVolver } from '@/shared/navigation/useVolver';
import { Button } from '@/shared/ui/basics/Button';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { showToast } from '@/shared/ui/feedback/showToast';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { PapelVisorModal } from '@/shared/ui/viewer/PapelVisorModal';

import { ClienteSelector } from '../components/emitir/ClienteSelector';
import { LineasVenta } from '../components/emitir/LineasVenta';
import { PieVentaNueva } from '../components/emitir/PieVentaNueva';
import { type Intento, otroIntento, PrimerError } from '../components/emitir/PrimerError';
import { TarjetaEmision } from '../components/emitir/TarjetaEmision';
import { TarjetaTotales } from '../components/emitir/TarjetaTotales';
import { useBloqueoFacturar } from '../hooks/useBloqueoFacturar';
import { useEmision } from '../hooks/useEmision';
import { useEmitirVenta, useVistaPreviaVenta } from '../queriesEmision';
import { cuerpoEmision, formularioInicial, validarFormularioVenta } from '../rules/formularioVenta';
import { lineaSiguiente } from '../rules/lineaVenta';
import { totalesVenta } from '../rules/totalesVenta';

/** Writes an invoice and issues it. `params` are those of a bank credit, when it is born from one. */
export function VentaNuevaScreen({ params }: { params: Record<string, Parametro> }) {
  const router = useRouter();
  const estaDelante = useEstaDelante();
  // Follows the clock, so it can change while the form is open; the initial values below keep the
  // day on which it was opened.
  const hoy = hoyMadrid(new Date(useAhora()));
  // The initialiser runs once. Were it worked out on each render, a change of day could alter the
  // starting point, and an untouched form would seem edited.
  const [origen] = useState(() => prellenadoDesdeMovimiento(params, hoy));
  const [inicial] = useState(() => formularioInicial(origen, hoy));
  const [form, setForm] = useState(inicial);
  // Null until a preview or an approval is first tried; from then on the fields show their errors.
  const [intento, setIntento] = useState<Intento | null>(null);
  const [viendo, setViendo] = useState(false);

  const { bancoMovId } = origen;
  // Compared with null and not by truthiness, which also lets TypeScript accept `bancoMovId` as a
  // present id wherever this constant has been tested.
  const desdeMovimiento = bancoMovId !== null;
  // Can be null even for an invoice born from a movement, when `origen` has no total. The notices
  // below therefore test the amount separately.
  const abono = desdeMovimiento ? origen.total : null;
  const volver = useVolver(desdeMovimiento ? rutaMovimiento(bancoMovId) : FINANCE_VENTAS);
  // An invoice born from a movement ends where it began. The others replace the form with their
  // own page, so that going back does not reopen it.
  const emision = useEmision(
    hayCambios(form, inicial),
    'Si sales ahora, la factura no se emitirá.',
    (venta) => (desdeMovimiento ? volver() : router.replace(rutaVenta(venta.id))),
  );
  const emitir = useEmitirVenta();
  const previa = useVistaPreviaVenta();

  const { emisora, listo } = useSociedad();
  // The hook stands on the left of `??`, where it runs on every render. The missing issuer counts
  // only once `listo` is true; before that, an absent `emisora` may just mean that the data has
  // not arrived.
  const bloqueo =
    useBloqueoFacturar() ?? (listo && !emisora ? 'Esta sociedad no tiene emisora de facturas.' : null);
  // A preview in progress locks the form as well, so the fields cannot drift from the draft being
  // generated. `emitida` covers the time between success and leaving.
  const disabled = bloqueo !== null || previa.isPending || emitir.isPending || emision.emitida;
  const { errores } = validarFormularioVenta(form);
  const totales = totalesVenta(form.lineas, emisora);

  // Gives the body to send, or a falsy value after telling the user what is lacking. Both callers
  // must stop in that case.
  function comprobar() {
    // The client goes first, as on the screen: without one, the lines are not searched. With a
    // client and an error in the second of three lines, the target is the key of the second. When
    // neither is wrong it is undefined, which replaces the target of an earlier attempt.
    setIntento(otroIntento(form.cliente ? form.lineas.find((_, i) => errores.lineas[i])?.key : 'cliente'));
    const cuerpo = cuerpoEmision(form, bancoMovId);
    if (!cuerpo)
      showToast(
        form.cliente ? 'Revisa las líneas marcadas' : 'Falta el cliente',
        'warning',
        'Factura incompleta',
      );
    return cuerpo;
  }

  function verVistaPrevia() {
    const cuerpo = comprobar();
    if (!cuerpo) return;
    // `mutate` returns no promise, so a failure ends in the toast of `onError` and leaves no
    // unhandled rejection.
    previa.mutate(cuerpo, {
      // The PDF may arrive when another screen is in front. The viewer then stays closed instead
      // of opening over it.
      onSuccess: () => setViendo(estaDelante()),
      onError: (error) => showToast(mensajeDeError(error), 'error', 'No se pudo generar la vista previa'),
    });
  }

  // The body is checked and fixed before the sheet opens, and its callback sends that same object.
  function aprobar() {
    const cuerpo = comprobar();
    if (!cuerpo) return;
    emision.confirmar({
      icono: 'send',
      titulo: 'Emitir la factura',
      texto: textoEmitirVenta({ total: totales.total, cliente: form.cliente?.nombre, desdeMovimiento }),
      // `mutateAsync` hands the promise on to `useEmision`, with the issued invoice or the
      // failure; `mutate` would give it nothing to wait for.
      emitir: () => emitir.mutateAsync(cuerpo),
      anuncio: ({ numero }) =>
        juntar(' ', 'Factura', numero, 'emitida', desdeMovimiento && 'y casada con el movimiento'),
    });
  }

  // `at(-1)` is undefined when no lines are left, so `lineaSiguiente` has to accept that as well
  // as a previous line.
  const anadirLinea = () =>
    setForm({ ...form, lineas: [...form.lineas, lineaSiguiente(form.lineas.at(-1))] });

  // The notice about a partial match tests the difference between total and credit: a total of 121
  // against a credit of 100 hands 21 to `hayImporte`.
  return (
    <>
      <MarcoFormulario
        title={desdeMovimiento ? 'Factura desde el banco' : 'Nueva factura'}
        bloqueo={bloqueo}
        botones={
          <PieVentaNueva
            total={totales.total}
            bloqueo={bloqueo}
            disabled={disabled}
            previendo={previa.isPending}
            emitiendo={emitir.isPending}
            onVistaPrevia={verVistaPrevia}
            onAprobar={aprobar}
          />
        }
        origen={
          desdeMovimiento ? (
            <LineaAviso icon="link" color={TINTES.violeta.color} background={TINTES.violeta.fondo}>
              {`Nace de un abono del banco${abono === null ? '' : ` de ${euros(abono)}`}: al aprobar queda casada con él.`}
            </LineaAviso>
          ) : null
        }
      >
        <PrimerError intento={intento} en="cliente" />
        <TituloSeccion>Cliente</TituloSeccion>
        <ClienteSelector
          valor={form.cliente}
          onChange={({ id, nombre, nif }) =>
            setForm((actual) => ({ ...actual, cliente: { id, nombre, nif } }))
          }
          error={intento && errores.cliente}
          disabled={disabled}
        />

        <TituloSeccion>Emisión</TituloSeccion>
        <TarjetaEmision
          fecha={form.fecha}
          hoy={hoy}
          onChange={(fecha) => setForm((actual) => ({ ...actual, fecha }))}
          error={intento && errores.fecha}
          disabled={disabled}
        />

        <TituloSeccion
          right={
            <Button
              variant="ghost"
              size="sm"
              icon="plus"
              accessibilityLabel="Añadir línea"
              disabled={disabled}
              onPress={anadirLinea}
            >
              Añadir
            </Button>
          }
        >
          Líneas
        </TituloSeccion>
        <LineasVenta
          modo="venta"
          lineas={form.lineas}
          setForm={setForm}
          errores={errores.lineas}
          intento={intento}
          disabled={disabled}
        />

        <TituloSeccion>Total</TituloSeccion>
        <TarjetaTotales totales={totales} conBases />
        {abono !== null && hayImporte(totales.total - abono) ? (
          <LineaAviso tone="danger" icon="alert-triangle">
            {`El total no coincide con el abono de ${euros(abono)}: el casado quedará parcial.`}
          </LineaAviso>
        ) : null}
      </MarcoFormulario>

      {/* Every preview has the same file name. The viewer goes while the next is fetched, and so reads it anew. */}
      {previa.data ? (
        <PapelVisorModal
          visible={viendo}
          titulo="BORRADOR · Vista previa"
          uri={previa.data.uri}
          mime={previa.data.mime ?? 'application/pdf'}
          onClose={() => setViendo(false)}
        />
      ) : null}
      {emision.hoja}
      <SalirSinGuardar {...emision.salida} />
    </>
  );
}
