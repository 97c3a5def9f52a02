/*
 * Chooses who provides the lessons, for which permit and in which pick-up zones. The options come
 * from the instructor's status, and the current choice from resolving the draft against it. A
 * press only sends a partial change up; the parent's new draft then comes back and is resolved
 * again, so schools and permits stay consistent with each other. Where there is nothing to choose,
 * plain text stands in for the control.
 */
import { View } from 'react-native';

import { Text } from '@/shared/ui/basics/Text';
import { Chip } from '@/shared/ui/forms/Chip';
import { Etiqueta } from '@/shared/ui/forms/Etiqueta';

import { BOLSA_COLOR } from '../../colores';
import { AUTOESCUELA_SIN_NOMBRE, etiquetaPermiso, zonasCatalogo } from '../../rules/catalogo';
import { resolverOferta } from '../../rules/nuevaOferta';
import { disposicion } from '../disposicion';
import { Segmented } from '../Segmented';
import type { CamposProps } from './campos';

/**
 * `as const` keeps `value` a literal type, so what the selector reports can go into `sombrero`.
 * The label is also used alone, in the box that replaces the selector.
 */
const INDEPENDIENTE = { value: 'independiente', label: 'Independiente' } as const;
const ADSCRITO = { value: 'adscrito', label: 'Adscrito a una autoescuela' } as const;

/** Who teaches what, and where. */
export function CamposServicio({ estado, borrador, onChange }: CamposProps) {
  // The selector needs both kinds: an own school and at least one that employs the instructor.
  // With an own school and no others, the fixed box is shown instead.
  const { franquicia_propia: propia, franquicias_adscritas: adscritas } = estado;
  // The chips compare with `===`, so `autoescuela` and `permiso` have to be the very objects held
  // in `adscritas` and `permisos`. Copies with the same id would leave every chip unselected.
  const { independiente, autoescuela, permisos, permiso, sinNumeracion } = resolverOferta(borrador, estado);
  // Holds slugs, not labels. Unlike the school and the permit, zones are read straight from the
  // draft.
  const { zonas } = borrador;
  // Adds or removes one zone in a new array and leaves the draft's own untouched. With `['norte',
  // 'sur']`, pressing `norte` sends `['sur']`, and pressing `este` sends `['norte', 'sur',
  // 'este']`.
  const alternar = (slug: string) =>
    onChange({ zonas: zonas.includes(slug) ? zonas.filter((otra) => otra !== slug) : [...zonas, slug] });

  // The school is plain text for an independent offer or when just one employs the instructor.
  // With two or more and an offer under a school, they become chips. An unnamed school gets the
  // same fallback text in either form.
  return (
    <>
      {propia && adscritas.length > 0 ? (
        <Segmented
          options={[INDEPENDIENTE, ADSCRITO]}
          value={borrador.sombrero}
          onChange={(sombrero) => onChange({ sombrero })}
          activeColor={BOLSA_COLOR}
          // The longer label has to fit in half a phone's width.
          fontSize={12}
        />
      ) : (
        <View style={disposicion.caja}>
          <Text strong tone="muted" style={disposicion.centrado}>
            {(independiente ? INDEPENDIENTE : ADSCRITO).label}
          </Text>
        </View>
      )}

      <Etiqueta
        label="AUTOESCUELA QUE PRESTA"
        error={sinNumeracion ? 'Tu autoescuela no tiene numeración DGT configurada.' : null}
      >
        {independiente || adscritas.length === 1 ? (
          <View style={disposicion.suelta}>
            <Text variant="headline">{autoescuela?.nombre ?? AUTOESCUELA_SIN_NOMBRE}</Text>
            <Text variant="caption" tone="muted">
              {independiente ? 'la tuya' : 'te tiene de alta'}
            </Text>
          </View>
        ) : (
          <View role="radiogroup" style={disposicion.suelta}>
            {adscritas.map((una) => (
              <Chip
                key={una.id}
                selected={una === autoescuela}
                onPress={() => onChange({ adscritaId: una.id })}
              >
                {una.nombre ?? AUTOESCUELA_SIN_NOMBRE}
              </Chip>
            ))}
          </View>
        )}
      </Etiqueta>

      <Etiqueta
        label="PERMISO"
        error={permiso ? null : 'No tienes permisos publicables con esta autoescuela.'}
      >
        <View role="radiogroup" style={disposicion.suelta}>
          {permisos.map((uno) => (
            <Chip key={uno.id} selected={uno === permiso} onPress={() => onChange({ permisoId: uno.id })}>
              {etiquetaPermiso(uno)}
            </Chip>
          ))}
        </View>
      </Etiqueta>

      <Etiqueta label="ZONAS DE RECOGIDA">
        <View style={disposicion.suelta}>
          {zonasCatalogo(estado).map(({ slug, label }) => (
            <Chip key={slug} multiple selected={zonas.includes(slug)} onPress={() => alternar(slug)}>
              {label}
            </Chip>
          ))}
        </View>
      </Etiqueta>
    </>
  );
}
