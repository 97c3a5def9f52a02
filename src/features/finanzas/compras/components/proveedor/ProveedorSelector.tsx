/*
 * Shows the chosen or suggested supplier in a field and gives two ways to set it: a look-alike
 * listed under the field, or the sheet that the field opens. Both end in `onChange`, because the
 * parent owns the value; only the open sheet and the dismissal of the look-alikes are kept here. A
 * look-alike goes through `useElegirParecido` first, while a supplier from the sheet is passed on
 * at once and closes it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useSigueAbierta } from '@/shared/hooks/useSigueAbierta';
import { Button } from '@/shared/ui/basics/Button';
import { showToast } from '@/shared/ui/feedback/showToast';
import { CampoBoton } from '@/shared/ui/forms/CampoBoton';
import { CadaApertura } from '@/shared/ui/layers/CadaApertura';
import { space } from '@/shared/ui/theme/tokens';

import { useElegirParecido } from '../../hooks/useElegirParecido';
import { identificado } from '../../rules/proveedor';
import type { ProveedorRef } from '../../services/proveedores';
import type { ProveedorParecido } from '../../services/registros';
import { HojaProveedor } from './HojaProveedor';
import { ListaParecidos } from './ListaParecidos';

interface ProveedorSelectorProps {
  valor: ProveedorRef | null;
  /** These three are what the platform read in the document. */
  sugerido?: string | null;
  nifSugerido?: string | null;
  parecidos?: ProveedorParecido[];
  onChange: (proveedor: ProveedorRef) => void;
  disabled?: boolean;
}

/** The supplier field of a purchase. */
export function ProveedorSelector({
  valor,
  sugerido,
  nifSugerido,
  parecidos = [],
  onChange,
  disabled = false,
}: ProveedorSelectorProps) {
  const [abierta, setAbierta] = useState(false);
  // Nothing here sets this back to false, so the look-alikes stay hidden until the component is
  // mounted anew, even if `parecidos` changes.
  const [descartados, setDescartados] = useState(false);
  const conocido = identificado(valor);
  // `||` lets a blank name fall through: with a name of only spaces and `sugerido` 'Norte', the
  // field reads 'Norte (sin identificar)'. With neither, it reads 'Elegir proveedor'.
  const texto = valor?.nombre.trim() || (sugerido ? `${sugerido} (sin identificar)` : 'Elegir proveedor');
  // With `??`, only a null or undefined `nif` gives way to `nifSugerido`; an empty string in
  // `valor` is kept.
  const nif = valor?.nif ?? nifSugerido ?? '';

  const sigueSinElegir = useSigueAbierta(!conocido);
  const { usar, ocupado } = useElegirParecido((proveedor, { nombre }) => {
    // The answer comes later than the press, and a supplier may have been identified meanwhile
    // through the sheet. Without this check the look-alike would overwrite that newer choice.
    if (!sigueSinElegir()) return;
    onChange(proveedor);
    showToast(`Factura asignada a ${nombre}`, 'success', 'Proveedor');
  });

  return (
    <View style={styles.campo}>
      <CampoBoton
        accessibilityLabel={`Proveedor: ${texto}`}
        accessibilityHint="Buscar o crear el proveedor"
        icon="briefcase"
        value={texto}
        detail={valor?.nif}
        pending={!conocido}
        disabled={disabled}
        onPress={() => setAbierta(true)}
      />
      {!disabled && !descartados && !conocido && parecidos.length > 0 ? (
        <ListaParecidos
          pregunta={`No se ha reconocido al proveedor. ${parecidos.length === 1 ? '¿Es este?' : '¿Es alguno de estos?'}`}
          parecidos={parecidos}
          ocupado={ocupado}
          onElegir={(parecido) => usar({ parecido, nif })}
        >
          <Button variant="ghost" size="sm" onPress={() => setDescartados(true)}>
            No es ninguno
          </Button>
        </ListaParecidos>
      ) : null}
      <CadaApertura visible={abierta}>
        <HojaProveedor
          visible={abierta}
          inicial={conocido ? '' : valor?.nombre || sugerido || ''}
          nifInicial={nif}
          onClose={() => setAbierta(false)}
          onElegir={(proveedor) => {
            onChange(proveedor);
            setAbierta(false);
          }}
        />
      </CadaApertura>
    </View>
  );
}

const styles = StyleSheet.create({ campo: { gap: space.s } });
