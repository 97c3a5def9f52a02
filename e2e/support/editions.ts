/** The seven editions as a journey may start them. */
export const EDITIONS = {
  'pumo-app': { name: 'Pumo App', version: '1.4.21', pumoBrand: 'pumo', pumoFlavor: 'umbrella' },
  'pumo-pro': { name: 'Pumo Pro', version: '1.6.0', pumoBrand: 'pumo', pumoFlavor: 'pro' },
  'pumo-aula': { name: 'Pumo Class', version: '1.1.7', pumoBrand: 'pumo', pumoFlavor: 'aula' },
  'tesk-app': { name: 'Tesk Admin', version: '1.1.27', pumoBrand: 'tesk', pumoFlavor: 'umbrella' },
  'tesk-pro': { name: 'Tesk Pro', version: '1.2.0', pumoBrand: 'tesk', pumoFlavor: 'pro' },
  'tesk-class': { name: 'Tesk Class', version: '1.1.7', pumoBrand: 'tesk', pumoFlavor: 'aula' },
  'tesk-finance': { name: 'Tesk Finance', version: '1.0.5', pumoBrand: 'tesk', pumoFlavor: 'finance' },
} as const;

export type Edition = keyof typeof EDITIONS;
