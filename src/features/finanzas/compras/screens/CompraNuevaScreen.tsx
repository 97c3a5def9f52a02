/*
 * Holds the form of a purchase typed by hand, or begun from a bank charge named in the params, and
 * creates it on save. The prefill and the initial form are computed once; each edit is merged into
 * `form`, from which the balance, the reason that blocks saving and the request body are derived
 * anew on every render. The create hook reports the new id in `creada`, and an effect then leaves
 * the screen once it is in front. Until that id exists, leaving with changes asks first.
 */
import { useIsFocused, useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  hayCambios,
  MarcoFormulario,
  type Parametro,
  prellenadoDesdeMovimiento,
  rutaCompra,
  SalirSinGuardar,
  useAvisoSalida,
  useEscrituraDisponible,
  useSociedad,
} from '@/features/finanzas/base';
import { hoyMadrid } from '@/shared/format/diasContables';
import { euros } from '@/shared/format/dinero';
import { cuadreDeLineas } from '@/shared/format/importes';
import { replaceSeguro } from '@/shared/navigation/replaceSeguro';
import { Button } from '@/shared/ui/basics/Button';
import { TituloSeccion } from '@/shared/ui/basics/TituloSeccion';
import { LineaAviso } from '@/shared/ui/states/LineaAviso';
import { space } from '@/shared/ui/theme/tokens';

import { SeccionLineas } from '../components/lineas/SeccionLineas';
import { DocumentoManual } from '../components/manual/DocumentoManual';
import { TotalManual } from '../components/manual/TotalManual';
import { ProveedorSelector } from '../components/proveedor/ProveedorSelector';
import { QUIZA_CREADA, useCrearCompra } from '../hooks/useCrearCompra';
import { compraInicial, type CompraManual, cuerpoCompraManual, motivoNoGuardar } from '../rules/compraManual';
import { anadirLinea } from '../rules/formulario';

/** A purchase without a document, which is posted as it is saved. `params` may name the bank's charge that it explains. */
export function CompraNuevaScreen({ params }: { params: Record<string, Parametro> }) {
  const router = useRouter();
  const { emisora } = useSociedad();
  const escritura = useEscrituraDisponible();
  // The initialiser runs on the first render only, so later params or a day that turns at midnight
  // do not alter a form in use.
  const [prellenado] = useState(() => prellenadoDesdeMovimiento(params, hoyMadrid()));
  // Kept unchanged beside `form` as the baseline for `hayCambios`: a prefilled form that nobody
  // has touched does not count as changed.
  const [inicial] = useState(() => compraInicial(prellenado, hoyMadrid()));
  const [form, setForm] = useState(inicial);
  // Merges into the latest state rather than the rendered one, so a supplier and a date changed
  // before the next render both survive.
  const cambiar = (cambios: Partial<CompraManual>) => setForm((antes) => ({ ...antes, ...cambios }));

  const { bancoMovId } = prellenado;
  const delBanco = bancoMovId !== null;
  // The lines must meet a fixed amount only when there is a charge. By hand this is null, and so
  // it is for a charge whose amount is not known, in which case the notice leaves the figure out.
  const cargo = delBanco ? prellenado.total : null;
  const cuadre = cuadreDeLineas(form.lineas, cargo);
  // A block on writing comes before any gap in the form. The same text disables the button, serves
  // as its hint and is shown as what is missing, so null is the only state that lets the user
  // save.
  const motivo = escritura.motivo ?? motivoNoGuardar(form, cuadre);
  const cuerpo = cuerpoCompraManual(form, bancoMovId);

  // While a request runs, or its outcome is in doubt, the exit sheet says that the purchase may
  // exist instead of promising that it will not be created.
  const { guardar, dudosa, ocupado, creada, hoja } = useCrearCompra(bancoMovId);
  const disabled = !escritura.disponible || ocupado;
  // Once `creada` is set the form still differs from its baseline, so without that first test the
  // screen's own exit after saving would raise the warning.
  const aviso = useAvisoSalida(() => creada === null && hayCambios(form, inicial));

  // A form that was covered when its answer came leaves as soon as it is in front again.
  const delante = useIsFocused();
  // An effect event, so it reads the current router and origin without making the effect run
  // again. From the bank it goes back to where the user came from; otherwise the new purchase
  // takes the form's place in the history, and going back does not reach a form already saved.
  const salir = useEffectEvent((id: number) =>
    delBanco && router.canGoBack() ? router.back() : replaceSeguro(router, rutaCompra(id)),
  );
  useEffect(() => {
    if (creada !== null && delante) salir(creada);
  }, [creada, delante]);

  return (
    <MarcoFormulario
      title={delBanco ? 'Compra desde el banco' : 'Compra manual'}
      bloqueo={escritura.motivo}
      falta={motivo}
      origen={
        delBanco ? (
          <LineaAviso icon="link">
            {`Nace de un cargo del banco${cargo === null ? '' : ` de ${euros(cargo)}`}: al guardar queda casada con él.`}
          </LineaAviso>
        ) : null
      }
      botones={
        <Button
          size="lg"
          icon="check"
          accessibilityLabel="Guardar la compra"
          accessibilityHint={motivo ?? 'Crea la compra ya contabilizada'}
          loading={ocupado && 'icon'}
          disabled={motivo !== null}
          onPress={() => cuerpo && guardar(cuerpo)}
        >
          Guardar
        </Button>
      }
    >
      <View style={styles.seccion}>
        <TituloSeccion>Proveedor</TituloSeccion>
        <ProveedorSelector
          valor={form.proveedor}
          disabled={disabled}
          onChange={(proveedor) => cambiar({ proveedor })}
        />
      </View>
      <DocumentoManual form={form} disabled={disabled} onChange={cambiar} />
      <SeccionLineas
        lineas={form.lineas}
        disabled={disabled}
        conRetencion={
          emisora?.tipo_fiscal === 'fisica' || form.lineas.some((una) => (una.retencion_pct ?? 0) > 0)
        }
        onChange={(lineas) => cambiar({ lineas })}
        onAnadir={() => cambiar({ lineas: anadirLinea(form.lineas) })}
      />
      <TotalManual cuadre={cuadre} cargo={cargo} />
      {hoja}
      <SalirSinGuardar
        aviso={aviso}
        texto={ocupado || dudosa ? QUIZA_CREADA : 'Si sales ahora, la compra no se creará.'}
      />
    </MarcoFormulario>
  );
}

const styles = StyleSheet.create({ seccion: { gap: space.s } });
