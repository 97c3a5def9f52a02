/*
 * Edits and issues the corrective invoice of one sale. `form` starts as `inicial` and is compared
 * with it on each render: any difference guards the way out, and a difference in the lines makes
 * the correction partial. Totals, errors and the block are worked out anew from `form` and the
 * latest `venta` and `previa`, so none of them is kept in state. Pressing the button runs
 * `emitir`, which marks the attempt, stops at the first error, builds the body and hands it to
 * `useEmision`; the request leaves from the `emitir` callback given there, and success replaces
 * this screen with the new invoice.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import {
  hayCambios,
  MarcoFormulario,
  rutaVenta,
  SalirSinGuardar,
  textoEmitirRectificativa,
  useCuentaElegida,
  useSociedad,
} from '@/features/finanzas/base';
import { euros } from '@/shared/format/dinero';
import { juntar } from '@/shared/format/texto';
import { Button } from '@/shared/ui/basics/Button';
import { Text } from '@/shared/ui/basics/Text';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { showToast } from '@/shared/ui/feedback/showToast';
import { space, tone } from '@/shared/ui/theme/tokens';

import { CabeceraRectificativa } from '../components/emitir/CabeceraRectificativa';
import { CampoMotivo } from '../components/emitir/CampoMotivo';
import { DevolucionCobro } from '../components/emitir/DevolucionCobro';
import { LineasVenta } from '../components/emitir/LineasVenta';
import { Ancla, type Intento, otroIntento, PrimerError } from '../components/emitir/PrimerError';
import { TarjetaTotales } from '../components/emitir/TarjetaTotales';
import { useBloqueoFacturar } from '../hooks/useBloqueoFacturar';
import { useEmision } from '../hooks/useEmision';
import { useRectificarVenta } from '../queriesEmision';
import {
  cuerpoRectificativa,
  erroresRectificativa,
  type FormularioRectificativa,
  motivoNoRectificable,
} from '../rules/formularioRectificativa';
import { totalesVenta } from '../rules/totalesVenta';
import type { PreviaRectificar } from '../services/rectificar';
import type { Venta } from '../services/registros';

interface EditorRectificativaProps {
  /** These two follow the platform's latest answers. */
  venta: Venta;
  previa: PreviaRectificar;
  /** The total correction, with which the form is compared. It never changes. */
  inicial: FormularioRectificativa;
}

/** `RectificarVentaScreen`, once it has all that it needs. */
export function EditorRectificativa({ venta, previa, inicial }: EditorRectificativaProps) {
  const router = useRouter();
  // `useState` reads `inicial` on the first render only, so fresh answers in `venta` or `previa`
  // never overwrite what has been typed.
  const [form, setForm] = useState(inicial);
  // Null until the button is first pressed. Errors exist from the first render, but the fields
  // show them only once there is an attempt.
  const [intento, setIntento] = useState<Intento | null>(null);
  // Merges into the latest state and not into the `form` of this render, so two changes made in a
  // row both survive. It is also called while rendering, a few lines below.
  const cambiar = (cambios: Partial<FormularioRectificativa>) =>
    setForm((actual) => ({ ...actual, ...cambios }));

  // Either sign is enough: a sale with 50 in `cobrado` and an empty `movimientos` still gets its
  // refund section.
  const conCobros = venta.movimientos.length > 0 || venta.cobrado > 0;
  const cuentas = useCuentaElegida({ enabled: conCobros });
  // Anything but a numeric id becomes null. The update made during render just below must settle
  // at once: it either switches `devolver` off or makes both ids equal, so the next pass finds
  // nothing to change. With `devolver` on, 3 in the form and 7 chosen, one pass stores 7 and the
  // condition is false from then on.
  const cuentaId = typeof cuentas.cuenta === 'number' ? cuentas.cuenta : null;
  // A collection that was cancelled meanwhile takes its section away, and must not leave a refund that nobody sees.
  if (form.devolver && (!conCobros || form.cuentaId !== cuentaId)) cambiar({ devolver: conCobros, cuentaId });

  const rectificar = useRectificarVenta(venta.id);
  // The callback uses `replace` and not `push`, so that going back from the new invoice does not
  // lead to the form that has just issued it.
  const emision = useEmision(
    hayCambios(form, inicial),
    'Si sales ahora, la rectificativa no se emitirá.',
    (nueva) => router.replace(rutaVenta(nueva.id)),
  );
  // `emitida` keeps the form busy after the request has ended, for the moment between success and
  // navigation. With `isPending` alone the button would come back to life there, and a second
  // press could issue again.
  const ocupado = rectificar.isPending || emision.emitida;
  // Called on a line of its own because the expression below can skip its right side, and a hook
  // must run on every render.
  const sinDerecho = useBloqueoFacturar();
  // Its own success makes the invoice "already corrected" just before the screen leaves.
  const bloqueo = ocupado ? null : (motivoNoRectificable(previa, venta) ?? sinDerecho);
  // Both parts are needed: `bloqueo` is null while the form is busy, so by itself it would leave
  // the fields enabled during the request.
  const disabled = ocupado || bloqueo !== null;

  // The button, the totals card and the confirmation text all read this one result, so they cannot
  // show different amounts.
  const totales = totalesVenta(form.lineas, useSociedad().emisora);
  // Looks at the lines alone: a new reason or a refund leaves the correction total. Putting
  // `inicial.lineas` back, as the restore button does, makes this false again.
  const parcial = hayCambios(form.lineas, inicial.lineas);
  const errores = erroresRectificativa(form, parcial);

  // The attempt is recorded before the check, even when nothing is wrong, because the errors
  // become visible through it.
  function emitir() {
    // `porLinea` goes by position, so its indexes must match those of `form.lineas`. The line's
    // `key` is what the markers use.
    const linea = form.lineas.find((_, i) => errores.porLinea[i]);
    // The target follows the order of the screen: reason, lines, account. With a valid reason, an
    // error in the second line and no account, it is the key of the second line. It is undefined
    // when nothing can be pointed at, for example when the only error is that no lines are left.
    setIntento(
      otroIntento(errores.motivo ? 'motivo' : (linea?.key ?? (errores.cuenta ? 'cobro' : undefined))),
    );
    if (errores.primero) return showToast(errores.primero, 'warning', 'Rectificativa incompleta');
    // Built before the sheet opens and captured by its callback, so what is sent is what the user
    // was asked about, even if the screen renders again meanwhile.
    const cuerpo = cuerpoRectificativa(form, parcial);
    // Whether the text speaks of a refund is read from the body and not from `form.devolver`, so
    // it describes the request as it will go out. The number is a forecast; the announcement uses
    // the one in the answer.
    emision.confirmar({
      icono: 'corner-up-left',
      titulo: 'Emitir la rectificativa',
      texto: textoEmitirRectificativa({
        total: totales.total,
        numeroOriginal: venta.numero,
        numeroPrevisto: previa.siguiente_numero_previsto,
        devolverCobro: cuerpo.devolver_cobro !== undefined,
      }),
      emitir: () => rectificar.mutateAsync(cuerpo),
      // `numero` can be null in the answer, and a template string would print that word.
      anuncio: ({ numero }) => juntar(' ', 'Rectificativa', numero, 'emitida'),
    });
  }

  // The reason, account and no-lines errors wait here for an attempt; `LineasVenta` gets its
  // errors at once, together with `intento`.
  return (
    <>
      <MarcoFormulario
        title={venta.numero ? `Rectificar ${venta.numero}` : 'Rectificativa'}
        bloqueo={bloqueo}
        botones={
          <Button
            size="lg"
            icon="corner-up-left"
            accent={tone.danger}
            accessibilityHint={bloqueo ?? 'Emite la rectificativa ligada a la original'}
            loading={rectificar.isPending && 'icon'}
            disabled={disabled}
            style={styles.emitir}
            onPress={emitir}
          >
            {`Emitir rectificativa ${euros(totales.total)}`}
          </Button>
        }
      >
        <CabeceraRectificativa venta={venta} previa={previa} />

        <PrimerError intento={intento} en="motivo" />
        <TituloSeccion>Motivo</TituloSeccion>
        <CampoMotivo
          motivo={form.motivo}
          onChange={(motivo) => cambiar({ motivo })}
          error={intento && errores.motivo}
          disabled={disabled}
        />

        <TituloSeccion>Líneas (en negativo)</TituloSeccion>
        <Text variant="caption" tone="muted">
          Para una rectificación parcial, quita líneas o baja sus importes. Lo que quede es lo que se resta.
        </Text>
        {intento && errores.sinLineas ? <Text tone="danger">{errores.sinLineas}</Text> : null}
        <LineasVenta
          modo="rectificativa"
          lineas={form.lineas}
          setForm={setForm}
          errores={errores.porLinea}
          intento={intento}
          disabled={disabled}
        />
        {parcial ? (
          <Button
            variant="ghost"
            icon="rotate-ccw"
            accessibilityLabel="Volver a la rectificación total"
            disabled={disabled}
            onPress={() => cambiar({ lineas: inicial.lineas })}
          >
            Volver a las líneas completas (rectificación total)
          </Button>
        ) : null}

        {conCobros ? (
          <>
            <PrimerError intento={intento} en="cobro" />
            {form.devolver ? <Ancla /> : null}
            <TituloSeccion>Cobro</TituloSeccion>
            <DevolucionCobro
              venta={venta}
              form={form}
              cambiar={cambiar}
              cuentas={cuentas}
              error={intento && errores.cuenta}
              disabled={disabled}
            />
          </>
        ) : null}

        <TituloSeccion>Total de la rectificativa</TituloSeccion>
        <TarjetaTotales totales={totales} />
      </MarcoFormulario>
      {emision.hoja}
      <SalirSinGuardar {...emision.salida} />
    </>
  );
}

const styles = StyleSheet.create({ emitir: { paddingHorizontal: space.s } });
