import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { isoDe } from '@/shared/format/calendario';
import { Button } from '@/shared/ui/basics/Button';
import { Imagen } from '@/shared/ui/basics/Imagen';
import { FechaPicker } from '@/shared/ui/date/FechaPicker';
import { showToast } from '@/shared/ui/feedback/showToast';
import { Campo } from '@/shared/ui/forms/Campo';
import { Etiqueta } from '@/shared/ui/forms/Etiqueta';
import { Hoja } from '@/shared/ui/layers/Hoja';
import { radius, space } from '@/shared/ui/theme/tokens';

import { useElegirFoto } from '../../hooks/useElegirFoto';
import { useFotosEnUso } from '../../hooks/useFotosEnUso';
import { useAddMantenimiento } from '../../mutations';
import { mensajeErrorTaller } from '../../rules/errores';
import { motivoNoGuardarTaller } from '../../rules/taller';
import type { MantenimientoInput } from '../../services/taller';
import { OdometroInput } from '../OdometroInput';
import { BotonFoto } from './BotonFoto';
import { UltimaLectura } from './UltimaLectura';

/** An untouched form has no day of its own: it shows today, however long the tab has lived. */
const VACIO: MantenimientoInput = {
  fecha: '',
  taller: '',
  descripcion: '',
  km: '',
  importe: '',
  fileUri: null,
};

interface TallerModalProps {
  visible: boolean;
  vehiculoId: number;
  kmActual: number | null;
  hoy: string;
  onClose: () => void;
  onRegistrado: () => void;
}

/** A visit to the workshop. What was typed stays for the next opening, until it is saved. */
export function TallerModal({ visible, vehiculoId, kmActual, hoy, onClose, onRegistrado }: TallerModalProps) {
  const [form, setForm] = useState(VACIO);
  const { taller, descripcion, km, importe, fileUri } = form;
  const fecha = form.fecha || hoy;
  const cambiar = (cambios: Partial<MantenimientoInput>) =>
    setForm((antes) => ({ ...antes, fecha, ...cambios }));
  const { mutateAsync, isPending } = useAddMantenimiento();
  const elegirFoto = useElegirFoto();
  useFotosEnUso([fileUri]);

  async function elegirFactura() {
    const uri = await elegirFoto('Factura del taller');
    if (uri) cambiar({ fileUri: uri });
  }

  function submit() {
    const input = { ...form, fecha, importe: importe.replace(',', '.') };
    const motivo = motivoNoGuardarTaller(input, isoDe(new Date()));
    if (motivo) return showToast(motivo, 'warning', 'Revisa los datos');
    mutateAsync({ vehiculoId, input }).then(
      () => {
        showToast('Paso por el taller registrado ✓', 'success', 'Guardado');
        setForm(VACIO);
        onRegistrado();
      },
      (error: unknown) => showToast(mensajeErrorTaller(error), 'error', 'No guardado'),
    );
  }

  return (
    <Hoja
      visible={visible}
      onClose={onClose}
      title="Taller"
      closeButton
      tall
      footer={
        <Button size="lg" loading={isPending} disabled={!visible} onPress={submit}>
          Guardar
        </Button>
      }
    >
      <FechaPicker
        label="Fecha"
        value={fecha}
        onChange={(dia) => cambiar({ fecha: dia })}
        maxHoy
        disabled={isPending}
      />
      <Etiqueta label="Km (opcional)">
        <OdometroInput value={km} onChange={(cifra) => cambiar({ km: cifra })} disabled={isPending} />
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
            <Button variant="outline" onPress={elegirFactura}>
              Cambiar
            </Button>
            <Button variant="ghost" onPress={() => cambiar({ fileUri: null })}>
              Quitar
            </Button>
          </View>
        ) : (
          <BotonFoto label="Adjuntar factura" title="Adjuntar foto de la factura" onPress={elegirFactura} />
        )}
      </Etiqueta>
    </Hoja>
  );
}

const styles = StyleSheet.create({
  factura: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  miniatura: { width: 56, height: 56, borderRadius: radius.s },
});
