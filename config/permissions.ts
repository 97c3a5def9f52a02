import type { Flavor } from '../src/shared/edition/editions';

interface Permissions {
  android: string[];
  /** What the iPhone tells the person when it asks, by Info.plist key. */
  iosInfoPlist: Record<string, string>;
}

const LOCATION = {
  android: [
    'android.permission.ACCESS_FINE_LOCATION',
    'android.permission.ACCESS_COARSE_LOCATION',
    'android.permission.ACCESS_BACKGROUND_LOCATION',
    'android.permission.FOREGROUND_SERVICE',
    'android.permission.FOREGROUND_SERVICE_LOCATION',
  ],
  iosInfoPlist: {
    NSLocationWhenInUseUsageDescription:
      'Captura la ubicacion como evidencia de auditoria al registrar asistencia',
    NSLocationAlwaysAndWhenInUseUsageDescription:
      'Graba el recorrido de la clase practica mientras esta en curso, aunque la pantalla este bloqueada',
  },
};

/** Up to Android 9 the phone's camera app hands over its photo only to apps that have it. */
const CAMERA_APP = 'android.permission.WRITE_EXTERNAL_STORAGE';

/** Up to Android 12, where the system's own photo picker does not exist yet. */
const GALLERY = ['android.permission.READ_EXTERNAL_STORAGE', CAMERA_APP];

/** An iPhone's share sheet offers to keep a picture in the gallery, and does so in the app's name. */
const SHARED_PICTURES = {
  NSPhotoLibraryAddUsageDescription: 'Permite guardar en la galería la imagen de un documento',
};

const PERMISSIONS: Record<Flavor, Permissions> = {
  umbrella: {
    android: [
      'android.permission.USE_BIOMETRIC',
      'android.permission.USE_FINGERPRINT',
      ...LOCATION.android,
      'android.permission.CAMERA',
      'android.permission.NFC',
      ...GALLERY,
    ],
    iosInfoPlist: {
      NSFaceIDUsageDescription: 'Usa Face ID para acceder rapidamente a Kovri',
      NSCameraUsageDescription: 'Permite tomar fotos de documentos, avatares y verificacion de identidad',
      ...LOCATION.iosInfoPlist,
      NSPhotoLibraryUsageDescription: 'Permite elegir de la galería las fotos de documentos y vehículos',
      ...SHARED_PICTURES,
      NFCReaderUsageDescription: 'Lee el chip del DNI para rellenar los datos de la persona',
    },
  },
  pro: {
    android: [
      ...LOCATION.android,
      'android.permission.CAMERA',
      'android.permission.USE_BIOMETRIC',
      'android.permission.USE_FINGERPRINT',
      ...GALLERY,
    ],
    iosInfoPlist: {
      ...LOCATION.iosInfoPlist,
      NSFaceIDUsageDescription: 'Usa Face ID para acceder rapidamente',
      NSCameraUsageDescription:
        'Permite reconocer la cara de los alumnos al fichar y fotografiar documentos, tickets y el cuentakilómetros',
      NSPhotoLibraryUsageDescription:
        'Permite elegir de la galería las fotos de tickets y papeles del vehículo',
      ...SHARED_PICTURES,
    },
  },
  aula: {
    android: ['android.permission.CAMERA', 'android.permission.NFC', CAMERA_APP],
    iosInfoPlist: {
      NSCameraUsageDescription: 'Permite fotografiar tu documento de identidad al registrarte',
      NFCReaderUsageDescription: 'Lee el chip de tu DNI para rellenar tus datos',
    },
  },
  finance: {
    android: ['android.permission.CAMERA', 'android.permission.USE_BIOMETRIC', ...GALLERY],
    iosInfoPlist: {
      NSFaceIDUsageDescription: 'Usa Face ID para acceder rapidamente a Tesk Finance',
      NSCameraUsageDescription:
        'Permite escanear facturas y justificantes para registrarlos en la contabilidad',
      NSPhotoLibraryUsageDescription: 'Permite elegir de la galería las fotos de facturas y justificantes',
      ...SHARED_PICTURES,
    },
  },
};

export const permissionsFor = (flavor: Flavor) => PERMISSIONS[flavor];

/** What packages ask for on their own. An edition that does not list one of these must not have it. */
export const SENSITIVE_PERMISSIONS = [
  ...new Set(Object.values(PERMISSIONS).flatMap(({ android }) => android)),
  'android.permission.RECORD_AUDIO',
  'android.permission.ACTIVITY_RECOGNITION',
  'com.google.android.gms.permission.ACTIVITY_RECOGNITION',
  'android.permission.READ_MEDIA_IMAGES',
  'android.permission.READ_MEDIA_VIDEO',
  'android.permission.READ_MEDIA_AUDIO',
  'android.permission.READ_MEDIA_VISUAL_USER_SELECTED',
  'android.permission.ACCESS_MEDIA_LOCATION',
  'android.permission.SYSTEM_ALERT_WINDOW',
];
