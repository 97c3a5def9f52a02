import { Icono } from '@/shared/ui/basics/Icono';

/** Clearer than the icons that the catalogue names. */
const ICONOS_CONCEPTO = new Map([
  ['desplazamiento', 'mci:map-marker-distance'],
  ['oficina', 'mci:office-building-outline'],
  ['clase_teorica', 'book'],
  ['curso_cap', 'book-open'],
]);

interface IconoConceptoProps {
  slug: string;
  /** The icon that the catalogue names for it. */
  catalogo: string;
  size: number;
  color: string;
}

export function IconoConcepto({ slug, catalogo, size, color }: IconoConceptoProps) {
  const name = ICONOS_CONCEPTO.get(slug) ?? catalogo;
  // That set leaves a margin around its glyphs.
  return (
    <Icono name={name} fallback="circle" size={name.startsWith('mci:') ? size + 2 : size} color={color} />
  );
}
