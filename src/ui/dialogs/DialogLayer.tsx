/**
 * All dialogs, alerts and open lists are drawn here, above the app: system dialogs don't stack on an iPhone and don't
 * exist in a browser. The last one opened lies on top and alone hears the back key.
 */
import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import {
  type ComponentRef,
  type ReactNode,
  useContext,
  useEffect,
  useId,
  useLayoutEffect,
  useRef,
  useSyncExternalStore,
} from 'react';
import { Keyboard, KeyboardAvoidingView, Platform, Pressable, StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { onBackKey } from '@/platform/backKey';
import { Boundary } from '../Boundary';
import { theme } from '../theme/theme';
import { focusDialogIn } from './dialogRole';

type Opened = {
  key: string;
  content: ReactNode;
  onBack?: () => void;
  /** Gives way to every other one, and shows once that has closed. */
  waits?: boolean;
};

let opened: readonly Opened[] = [];
let cover: { duration: number } | undefined;
const listeners = new Set<() => void>();

const redraw = () => {
  for (const listener of listeners) listener();
};

/**
 * Keeps touches off the whole app for a moment. Whatever moves controls or brings them up calls it, where the second tap
 * of a double tap would press what lies there now.
 */
export function coverTaps(duration = 300) {
  cover = { duration };
  redraw();
}

function change(next: readonly Opened[]) {
  if (topOf(next)?.key !== topOf(opened)?.key) coverTaps();
  opened = next;
  redraw();
}

const watch = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Draws something above the app until `closeDialog` is called with its key. What is already open keeps its place. */
export function openDialog(dialog: Opened) {
  const isOpen = opened.some(({ key }) => key === dialog.key);
  // A keyboard that is up already would cover the buttons: the dialog only makes room for one that it sees coming.
  if (!isOpen && Keyboard.isVisible()) Keyboard.dismiss();
  change(isOpen ? opened.map((old) => (old.key === dialog.key ? dialog : old)) : [...opened, dialog]);
}

export function closeDialog(key: string) {
  if (opened.some((dialog) => dialog.key === key)) change(opened.filter((dialog) => dialog.key !== key));
}

export const isDialogOpen = () => opened.length > 0;

/** From the lowest to the one on top. */
function inSight(all: readonly Opened[]) {
  const pressing = all.filter(({ waits }) => !waits);
  return pressing.length > 0 ? pressing : all.slice(0, 1);
}

const topOf = (all: readonly Opened[]) => inSight(all).at(-1);

/**
 * Takes what it holds away from keyboard and screen reader without redrawing it. A plain view around screens or fields
 * needs `collapsable={false}` as well: otherwise a phone would build it only now and move all of its content into it.
 */
export const hidden = Platform.select({
  web: { inert: true },
  default: { accessibilityElementsHidden: true, importantForAccessibility: 'no-hide-descendants' as const },
});

function pressBack() {
  topOf(opened)?.onBack?.();
  return true;
}

/** A dialog that can't be drawn ends as by the back key, so that its screen doesn't wait for an answer. */
function giveUp(key: string, onBack?: () => void) {
  closeDialog(key);
  onBack?.();
}

/** In a browser the Escape key does what the back key does, and afterwards the focus returns to where it was. */
function listenToKeyboard() {
  const focused = document.activeElement as HTMLElement | null;
  const onKey = (event: KeyboardEvent) => {
    if (event.key !== 'Escape') return;
    event.stopPropagation(); // the drawer beneath would close as well
    pressBack();
  };
  document.addEventListener('keyup', onKey, true);
  return () => {
    document.removeEventListener('keyup', onKey, true);
    focused?.focus({ preventScroll: true });
  };
}

function TapCover() {
  const due = useSyncExternalStore(watch, () => cover);
  useEffect(() => {
    if (!due) return undefined;
    const end = setTimeout(() => {
      cover = undefined;
      redraw();
    }, due.duration);
    return () => clearTimeout(end);
  }, [due]);
  return due && <View collapsable={false} style={StyleSheet.absoluteFill} />;
}

/** Stands once around the whole app. */
export function DialogLayer({ children }: { children: ReactNode }) {
  const dialogs = inSight(useSyncExternalStore(watch, () => opened));
  const isOpen = dialogs.length > 0;
  const topKey = dialogs.at(-1)?.key;
  const top = useRef<ComponentRef<typeof View>>(null);

  useLayoutEffect(() => (isOpen ? onBackKey(pressBack) : undefined), [isOpen]);
  useLayoutEffect(() => (isOpen && Platform.OS === 'web' ? listenToKeyboard() : undefined), [isOpen]);
  useEffect(() => (topKey ? focusDialogIn(top.current) : undefined), [topKey]);

  return (
    <>
      <View collapsable={false} style={styles.app} {...(isOpen && hidden)}>
        {children}
      </View>
      {dialogs.map(({ key, content, onBack }) => (
        <View
          key={key}
          ref={key === topKey ? top : undefined}
          collapsable={false}
          style={StyleSheet.absoluteFill}
          {...(key !== topKey && hidden)}
        >
          <Boundary onFail={() => giveUp(key, onBack)}>{content}</Boundary>
        </View>
      ))}
      <TapCover />
    </>
  );
}

/** Draws in the layer what belongs to the calling component, and keeps it up to date. */
export function useDialogLayer(isOpen: boolean, draw: () => ReactNode, onBack?: () => void, waits?: boolean) {
  const key = useId();
  useLayoutEffect(() => (isOpen ? openDialog({ key, content: draw(), onBack, waits }) : closeDialog(key)));
  useLayoutEffect(() => () => closeDialog(key), [key]);
}

type DialogFrameProps = {
  children: ReactNode;
  onBackdropPress?: () => void;
  /** Stands low under a thin veil: what the screen shows stays in view. */
  isLow?: boolean;
  /** Lies at the foot of the screen, from side to side. */
  isSheet?: boolean;
};

/** A dialog's place on the screen: the veil and, clear of the keyboard, the card. */
export const DialogFrame = ({ children, onBackdropPress, isLow = false, isSheet = false }: DialogFrameProps) => (
  <Animated.View entering={FadeIn.duration(200)} style={StyleSheet.absoluteFill} accessibilityViewIsModal>
    <Pressable
      accessible={false}
      tabIndex={-1}
      testID="backdrop"
      style={[styles.veil, isLow && styles.thinVeil]}
      onPress={onBackdropPress}
    />
    <KeyboardAvoidingView
      behavior="padding"
      pointerEvents="box-none"
      style={[styles.place, isLow && styles.lowPlace, isSheet && styles.sheetPlace]}
    >
      {children}
    </KeyboardAvoidingView>
  </Animated.View>
);

type DialogProps = DialogFrameProps & {
  isVisible: boolean;
  /** What the system's back key does. It never moves the screen beneath. */
  onBack?: () => void;
  /** For news and questions that may meet others: it gives way to them, and shows once they have closed. */
  waits?: boolean;
};

/** A dialog that is written inside the screen it belongs to and drawn in the layer. */
export function Dialog({ isVisible, onBack, waits, ...frame }: DialogProps) {
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  const draw = () => (
    <NavigationContext.Provider value={navigation}>
      <NavigationRouteContext.Provider value={route}>
        <DialogFrame {...frame} />
      </NavigationRouteContext.Provider>
    </NavigationContext.Provider>
  );
  useDialogLayer(isVisible, draw, onBack, waits);
  return null;
}

const styles = StyleSheet.create({
  app: { flex: 1 },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: theme.colors.tertiaryDark, opacity: 0.72 },
  thinVeil: { opacity: 0.42 },
  place: { flex: 1, justifyContent: 'center', paddingHorizontal: 24 },
  // A margin, as on phones the padding is the keyboard's. It clears the tallest of their navigation bars.
  lowPlace: { justifyContent: 'flex-end', marginBottom: 56 },
  sheetPlace: { justifyContent: 'flex-end', paddingHorizontal: 0 },
});
