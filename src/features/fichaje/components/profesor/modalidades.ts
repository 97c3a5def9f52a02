/**
 * Gives each modality its label, icon and line of help.
 */
export const MODALIDADES = {
  aula: { label: 'Aula', icon: 'book-open', ayuda: 'Formación en el aula' },
  vehiculo: { label: 'Vehículo', icon: 'truck', ayuda: 'Práctica a bordo del vehículo' },
} as const;
