import { Platform } from './platform';

/** The local platform of `npm start`: its demo data live until it ends. */
const port = Number(process.env.KOVRI_PLATFORM_PORT ?? 4010);

new Platform().listen(port).catch((error: Error) => {
  console.error(`The local platform could not start: ${error.message}`);
  process.exit(1);
});
