import { Fragment } from 'react';

import { ALaVista } from '@/shared/ui/screen/Desplazable';

import { useCategoriasVenta } from '../../queriesEmision';
import type { LineaVenta } from '../../rules/lineaVenta';
import { LineaVentaEditor, type ModoLinea } from './LineaVentaEditor';
import { type Intento, PrimerError } from './PrimerError';

interface LineasVentaProps<Form> {
  lineas: LineaVenta[];
  /** The form's own setter: as it never changes, typing in one card leaves the others undrawn. */
  setForm: (cambio: (form: Form) => Form) => void;
  modo: ModoLinea;
  /** By position. They show from the first attempt on. */
  errores: Record<number, string | null>;
  intento: Intento | null;
  disabled: boolean;
}

/** The cards of a form's lines, as direct children of its `Pantalla`. The last one cannot be removed. */
export function LineasVenta<Form extends { lineas: LineaVenta[] }>({
  lineas,
  setForm,
  modo,
  errores,
  intento,
  disabled,
}: LineasVentaProps<Form>) {
  const { categorias } = useCategoriasVenta();
  const cambiar = (nueva: LineaVenta) =>
    setForm((form) => ({
      ...form,
      lineas: form.lineas.map((linea) => (linea.key === nueva.key ? nueva : linea)),
    }));
  const quitar = (key: string) =>
    setForm((form) => ({ ...form, lineas: form.lineas.filter((linea) => linea.key !== key) }));

  return lineas.map((linea, indice) => (
    <Fragment key={linea.key}>
      <ALaVista>
        <LineaVentaEditor
          indice={indice}
          linea={linea}
          onChange={cambiar}
          onQuitar={lineas.length > 1 ? quitar : undefined}
          categorias={categorias}
          error={intento && errores[indice]}
          disabled={disabled}
          modo={modo}
        />
      </ALaVista>
      <PrimerError intento={intento} en={linea.key} detras />
    </Fragment>
  ));
}
