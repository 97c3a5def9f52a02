import { GOOGLE_BOX, GOOGLE_PATHS } from './googlePaths';

/** The browser's own `svg`: react-native-svg would add 14 kB to the login screen for this icon alone. */
export function GoogleIcon() {
  return (
    <svg {...GOOGLE_BOX} aria-hidden>
      {GOOGLE_PATHS.map((path) => (
        <path key={path.d} {...path} />
      ))}
    </svg>
  );
}
