import { useEffect, useRef } from 'react';

import type { VideoProps } from './types';

export const videoPresent = () => true;

/** What the bundler makes of a file depends on the platform: here, an object with its address. */
const uriOf = (source: unknown) => (typeof source === 'string' ? source : (source as { uri: string }).uri);

export function Video({ source, picture = false, stopped = false }: VideoProps) {
  const video = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    if (stopped) video.current?.pause();
  }, [stopped]);
  return (
    <video
      ref={video}
      src={uriOf(source)}
      autoPlay
      playsInline
      loop={picture}
      muted={picture}
      controls={!picture}
      disablePictureInPicture
      aria-hidden={picture}
      style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: 'contain' }}
    />
  );
}
