/*
 * Lets the user choose the income category of an invoice line. A button shows the current choice
 * and opens a sheet of radio rows; a tap there writes the category to the line and closes the
 * sheet. The line belongs to the parent, and only whether the sheet is open is kept here.
 */
import { useState } from 'react';

import { juntar, unir } from '@/shared/format/texto';
import { CampoBoton } from '@/shared/ui/forms/CampoBoton';
import { FilaRadio } from '@/shared/ui/forms/FilaRadio';
import { CadaApertura } from '@/shared/ui/layers/CadaApertura';
import { Hoja } from '@/shared/ui/layers/Hoja';

import type { CategoriaVenta } from '../../services/emision';
import type { ParteLinea } from './parteLinea';

const TITULO = 'Categoría de ingreso';

/** Decides the income account of a line. A category that the company no longer lists is kept, and shown as none. */
export function CategoriaLinea({
  linea,
  cambiar,
  disabled,
  categorias,
}: ParteLinea & { categorias: CategoriaVenta[] }) {
  const [abierta, setAbierta] = useState(false);
  // Looked up by name, which is also the key of each row, so names must not repeat in the list. If
  // the line holds a category that is not listed, this is undefined: the button shows its
  // placeholder, yet no row is checked, not even "Sin categoría", since that one needs a null.
  const elegida = categorias.find(({ categoria }) => categoria === linea.categoria);

  // Null stands for no category. Only this field is sent, so the rest of the line is not touched.
  function elegir(categoria: string | null) {
    cambiar({ categoria });
    setAbierta(false);
  }

  return (
    <>
      <CampoBoton
        label={TITULO}
        icon="tag"
        value={elegida?.categoria ?? ''}
        detail={elegida?.cuenta_codigo}
        placeholder="Sin categoría (cuenta de ingreso por defecto)"
        accessibilityLabel={`Categoría ${elegida?.categoria ?? 'sin elegir'}`}
        accessibilityHint="Decide la cuenta de ingreso del asiento"
        disabled={disabled}
        onPress={() => setAbierta(true)}
      />
      <CadaApertura visible={abierta}>
        <Hoja visible={abierta} onClose={() => setAbierta(false)} title={TITULO} low>
          <FilaRadio
            titulo="Sin categoría"
            label="Sin categoría"
            detalle="Cuenta de ingreso por defecto de la sociedad"
            elegida={linea.categoria === null}
            onPress={() => elegir(null)}
          />
          {categorias.map(({ categoria, cuenta_codigo, cuenta_nombre }) => (
            <FilaRadio
              key={categoria}
              titulo={categoria}
              detalle={unir(cuenta_codigo, cuenta_nombre) || 'Cuenta por defecto'}
              label={juntar(' ', categoria, cuenta_codigo)}
              elegida={categoria === linea.categoria}
              onPress={() => elegir(categoria)}
            />
          ))}
        </Hoja>
      </CadaApertura>
    </>
  );
}
