import { createContext, type Ref, use, useEffect, useImperativeHandle, useRef } from 'react';
import { ScrollView, type ScrollViewProps, View, type ViewProps } from 'react-native';

import { space } from '../theme/tokens';

interface Scroller {
  /** False while it draws its first content. */
  isDrawn(): boolean;
  show(y: number, atBottom?: boolean): void;
}

const Around = createContext<Scroller | null>(null);

/** A scroll view that brings each `ALaVista` in it into sight. `Pantalla` is one. */
export function Desplazable({ ref, onLayout, ...props }: ScrollViewProps & { ref?: Ref<ScrollView> }) {
  const view = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => view.current!, []);
  const height = useRef(0);
  const drawn = useRef(false);
  useEffect(() => void (drawn.current = true), []);
  const scroller: Scroller = {
    isDrawn: () => drawn.current,
    // A phone scrolls no further than its content, which has grown by the next frame.
    show: (y, atBottom) =>
      void requestAnimationFrame(() =>
        view.current?.scrollTo({ y: atBottom ? Math.max(0, y - height.current) : y - space.l }),
      ),
  };
  return (
    <Around value={scroller}>
      <ScrollView
        ref={view}
        {...props}
        onLayout={(event) => {
          height.current = event.nativeEvent.layout.height;
          onLayout?.(event);
        }}
      />
    </Around>
  );
}

interface ALaVistaProps extends Omit<ViewProps, 'onLayout'> {
  atOnce?: boolean;
  /** This one was not added by a tap: it moves nothing. */
  still?: boolean;
  /** It goes to the lower edge, so that what stands before it is seen. */
  atBottom?: boolean;
}

/**
 * Goes around what a tap adds below the fold, as a direct child of a `Pantalla` or a `Desplazable`: when it appears,
 * it is scrolled into sight. What was there from the beginning moves nothing, unless it is told `atOnce`.
 */
export function ALaVista({ atOnce, still, atBottom, ...props }: ALaVistaProps) {
  const scroller = use(Around);
  const isNew = useRef<boolean | null>(still ? false : atOnce || null);
  // A child's effects run before those of the scroll view that is drawn with it.
  useEffect(() => {
    if (isNew.current === null) isNew.current = Boolean(scroller?.isDrawn());
  }, [scroller]);
  return (
    <View
      {...props}
      onLayout={({ nativeEvent }) => {
        if (isNew.current ?? scroller?.isDrawn()) scroller?.show(nativeEvent.layout.y, atBottom);
        isNew.current = false;
      }}
    />
  );
}
