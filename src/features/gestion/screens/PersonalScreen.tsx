/*
 * Lists the employees and narrows them with coincide at each change of the text. The text never
 * goes into the query, so typing sends no request.
 */
import { useState } from 'react';

import { showToast } from '@/shared/ui/feedback/showToast';
import { MarcoLista } from '@/shared/ui/screen/MarcoLista';

import { EmployeeCard } from '../components/rrhh/EmployeeCard';
import { usePersonal } from '../queries';
import { coincide } from '../rules/personal';

const sinFicha = () => showToast('La ficha del empleado aún no está disponible en la app', 'info');

/** The school's employees, searched on the phone. */
export function PersonalScreen() {
  const [busqueda, setBusqueda] = useState('');
  const query = usePersonal();
  // While there is no data the filter gives undefined and not an empty list, which keeps loading
  // apart from an empty result. The key holds the index too, so rows with the same id still get
  // different keys.
  return (
    <MarcoLista
      query={{ ...query, data: query.data?.filter((employee) => coincide(employee, busqueda)) }}
      loadingText="Cargando personal..."
      search={{
        value: busqueda,
        onChangeText: setBusqueda,
        placeholder: 'Buscar por nombre o DNI...',
        empty: { title: 'Sin resultados', text: 'Prueba con otro término de búsqueda' },
      }}
      keyExtractor={(employee, index) => `${employee.id}-${index}`}
      renderRow={(employee) => <EmployeeCard employee={employee} onPress={sinFicha} />}
      empty={{ icon: 'users', title: 'No hay personal', text: 'El listado de empleados aparecerá aquí' }}
    />
  );
}
