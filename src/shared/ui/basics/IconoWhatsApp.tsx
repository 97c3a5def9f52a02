import Svg, { Path } from 'react-native-svg';

interface IconoWhatsAppProps {
  size?: number;
  color: string;
}

/** The chat bubble with a receiver. Drawn, because the icon font that has it weighs more than a whole area. */
export function IconoWhatsApp({ size = 20, color }: IconoWhatsAppProps) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" fill="none" aria-hidden>
      <Path d="M3 21l1.3-4.5A9 9 0 1 1 7.6 19.8z" stroke={color} strokeWidth={1.8} strokeLinejoin="round" />
      <Path
        d="M9.3 7.5c-.3-.5-.9-.4-1.3 0-.6.6-.9 1.3-.8 2.2.4 2.9 3.9 6.3 6.9 6.8.9.1 1.8-.2 2.4-1 .3-.4.4-1 0-1.3l-1.7-.9c-.3-.1-.5-.1-.7.1l-.7.8c-.2.2-.4.2-.6.1-1.4-.6-2.5-1.6-3.2-2.9-.1-.2-.1-.4.1-.6l.5-.6c.1-.2.2-.4.1-.7z"
        fill={color}
      />
    </Svg>
  );
}
