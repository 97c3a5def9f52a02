import { Platform } from './platform';

/** The local platform of `npm start`: demo data that live until it ends. */
const port = Number(process.env.KOVRI_PLATFORM_PORT ?? 4010);

new Platform().listen(port).then(
  (platform) => console.log(`Plataforma local en ${platform.origin}`),
  (error: NodeJS.ErrnoException) => {
    console.error(
      error.code === 'EADDRINUSE'
        ? `El puerto ${port} está ocupado: ciérralo o cambia KOVRI_PLATFORM_PORT.`
        : error.message,
    );
    process.exit(1);
  },
);
