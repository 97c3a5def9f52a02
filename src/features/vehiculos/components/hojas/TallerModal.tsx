/*
 * Edits and saves the record of one workshop visit. The draft lives in `visita`, outside this
 * component: each field is read from `visita.campos` and written back through `cambiar`, so
 * closing the sheet does not by itself lose what was typed. On saving, the draft is copied, its
 * date and amount are put in order, the rules are asked for a reason to refuse, and then
 * `visita.guardar` runs the mutation with the vehicle's id. The outcome is told in a toast.
 */
import { StyleSheet, View } from 'react-native';

import { isoDe } from '@/shared/format/calendario';
import { Button } from '@/shared/ui/basics/Button';
import { Imagen } from '@/shared/ui/basics/Imagen';
import { FechaPicker } from '@/shared/ui/date/FechaPicker';
import { showToast } from '@/shared/ui/feedback/showToast';
import { Campo } from '@/shared/ui/forms/Campo';
import { Etiqueta } from '@/shared/ui/forms/Etiqueta';
import { Quieto } from '@/shared/ui/forms/Quieto';
import { Hoja } from '@/shared/ui/layers/Hoja';
import { radius, space } from '@/shared/ui/theme/tokens';

import { useElegirFoto } from '../../hooks/useElegirFoto';
import type { useEntradas } from '../../hooks/useEntradas';
import { useAddMantenimiento } from '../../mutations';
import { mensajeErrorTaller } from '../../rules/errores';
import { motivoNoGuardarTaller } from '../../rules/taller';
import type { MantenimientoInput } from '../../services/taller';
import { OdometroInput } from '../OdometroInput';
import { BotonFoto } from './BotonFoto';
import { UltimaLectura } from './UltimaLectura';

/** An untouched form has no day of its own: it shows today, however long the tab has lived. */
export const TALLER_VACIO: MantenimientoInput = {
  fecha: '',
  taller: '',
  descripcion: '',
  km: '',
  importe: '',
  fileUri: null,
};

interface TallerModalProps {
  /**
   * The draft and its lifecycle: visibility, fields, the saving flag, and the calls to change,
   * close and save.
   */
  visita: ReturnType<typeof useEntradas<MantenimientoInput>>;
  /**
   * With null the line offering the last reading is left out; a reading of 0 still shows it.
   */
  kmActual: number | null;
  hoy: string;
}

/** A visit to the workshop. What was typed stays for the vehicle's next opening, until it is saved. */
export function TallerModal({ visita, kmActual, hoy }: TallerModalProps) {
  const { visible, campos, guardando } = visita;
  const { taller, descripcion, km, importe, fileUri } = campos;
  // An empty date in the draft means "not touched yet", so the day shown follows `hoy`.
  const fecha = campos.fecha || hoy;
  // Any edit also stores the day on screen. A name typed on Monday fixes the draft to Monday, and
  // it stays so when `hoy` moves on to Tuesday. `cambios` is spread last, so a day chosen in the
  // picker wins over the one shown.
  const cambiar = (cambios: Partial<MantenimientoInput>) => visita.cambiar({ fecha, ...cambios });
  const { mutateAsync } = useAddMantenimiento();
  const elegirFoto = useElegirFoto();

  async function elegirFactura() {
    const uri = await elegirFoto('Factura del taller');
    // Without a uri the draft is left alone, so a photo attached earlier survives a picker that
    // returns nothing.
    if (uri) cambiar({ fileUri: uri });
  }

  function submit() {
    // Works on a copy: "12,50" goes out as "12.50" while the field keeps its comma. `fecha` is put
    // in explicitly because an untouched draft still holds an empty one.
    const input = { ...campos, fecha, importe: importe.replace(',', '.') };
    // The day is taken from the clock at the moment of the press, not from `hoy`, which is as old
    // as the last render that passed it.
    const motivo = motivoNoGuardarTaller(input, isoDe(new Date()));
    // A reason ends the attempt before anything is sent, and the draft stays as it was typed.
    if (motivo) return showToast(motivo, 'warning', 'Revisa los datos');
    // `guardar` supplies the vehicle's id, so this form need not know which vehicle it is for.
    // Success and failure are the two arguments of one `then`: the error toast answers a failed
    // save, not an error thrown while showing the success toast.
    visita
      .guardar((vehiculoId) => mutateAsync({ vehiculoId, input }))
      .then(
        () => showToast('Paso por el taller registrado ✓', 'success', 'Guardado'),
        (error: unknown) => showToast(mensajeErrorTaller(error), 'error', 'No guardado'),
      );
  }

  return (
    <Hoja
      visible={visible}
      onClose={visita.cerrar}
      title="Taller"
      closeButton
      tall
      footer={
        <Button size="lg" loading={guardando} disabled={!visible} onPress={submit}>
          Guardar
        </Button>
      }
    >
      <Quieto value={guardando}>
        <FechaPicker label="Fecha" value={fecha} onChange={(dia) => cambiar({ fecha: dia })} maxHoy />
        <Etiqueta label="Km (opcional)">
          <OdometroInput value={km} onChange={(cifra) => cambiar({ km: cifra })} />
          {kmActual === null ? null : (
            <UltimaLectura
              entera
              km={kmActual}
              accion="Cargar"
              label="Cargar la última lectura registrada"
              onPress={() => cambiar({ km: String(kmActual) })}
            />
          )}
        </Etiqueta>
        <Campo
          label="Taller"
          placeholder="Nombre del taller"
          autoCapitalize="words"
          value={taller}
          onChangeText={(texto) => cambiar({ taller: texto })}
        />
        <Campo
          label="Qué se ha hecho"
          placeholder="Revisión, pastillas, aceite…"
          multiline
          value={descripcion}
          onChangeText={(texto) => cambiar({ descripcion: texto })}
        />
        <Campo
          label="Importe (€)"
          placeholder="0,00"
          keyboardType="decimal-pad"
          value={importe}
          onChangeText={(texto) => cambiar({ importe: texto })}
        />
        <Etiqueta label="Factura (opcional)">
          {fileUri ? (
            <View style={styles.factura}>
              <Imagen source={{ uri: fileUri }} cachePolicy="none" style={styles.miniatura} />
              <Button variant="outline" disabled={guardando} onPress={elegirFactura}>
                Cambiar
              </Button>
              <Button variant="ghost" disabled={guardando} onPress={() => cambiar({ fileUri: null })}>
                Quitar
              </Button>
            </View>
          ) : (
            <BotonFoto
              label="Adjuntar factura"
              title="Adjuntar foto de la factura"
              disabled={guardando}
              onPress={elegirFactura}
            />
          )}
        </Etiqueta>
      </Quieto>
    </Hoja>
  );
}

const styles = StyleSheet.create({
  factura: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  miniatura: { width: 56, height: 56, borderRadius: radius.s },
});
