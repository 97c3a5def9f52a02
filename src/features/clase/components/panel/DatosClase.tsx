/*
 * Lists the student, the phone number, the vehicle and the pickup place of a class as rows of one
 * card. A row without a handler is plain text, so the parent opens or locks the vehicle and the
 * pickup by passing a handler or not.
 */
import type { Clase } from '@/features/agenda';
import { telefonoHref } from '@/shared/format/telefono';
import { externalLinks } from '@/shared/native-safe/external-links';
import { Card } from '@/shared/ui/basics/Card';

import { FilaPanel } from './FilaPanel';

interface DatosClaseProps {
  clase: Clase;
  onAlumno: (personaId: number) => void;
  /** Each is left out when that cannot be changed any more. */
  onVehiculo?: () => void;
  onRecogida?: () => void;
}

/** Who has the class, in which vehicle, and from where. */
export function DatosClase({ clase, onAlumno, onVehiculo, onRecogida }: DatosClaseProps) {
  // Only the first student is shown. With an empty list the fields are undefined, which gives "Sin
  // asignar", no tap and no phone row.
  const { persona_id, nombre_completo, telefono } = clase.alumnos[0] ?? {};
  // The row appears if there is a place or if one may be added. Without a place it invites to add
  // one, and a locked class without a place has no such row.
  const recogida = clase.ubicacion_recogida;
  return (
    <Card padding="none">
      <FilaPanel
        icon="user"
        label="Alumno"
        value={persona_id && nombre_completo ? nombre_completo : 'Sin asignar'}
        mark="chevron-right"
        onPress={persona_id ? () => onAlumno(persona_id) : undefined}
      />
      {telefono ? (
        <FilaPanel
          icon="phone"
          value={telefono}
          tone="accent"
          // A tablet without a dialer has nothing to open.
          onPress={() => void externalLinks.open(telefonoHref(telefono)).catch(() => {})}
        />
      ) : null}
      <FilaPanel
        divider
        icon="mci:car-outline"
        label="Vehículo"
        value={clase.vehiculo_matricula ?? 'Sin vehículo'}
        mark="edit-2"
        onPress={onVehiculo}
      />
      {onRecogida || recogida ? (
        <FilaPanel
          divider
          icon="map-pin"
          label={onRecogida ? 'Recogida / ubicación' : 'Recogida'}
          value={recogida ?? 'Añadir punto de recogida'}
          tone={recogida ? undefined : 'accent'}
          mark="edit-2"
          onPress={onRecogida}
        />
      ) : null}
    </Card>
  );
}
