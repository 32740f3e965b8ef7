import { useEffect, useImperativeHandle, useState } from 'react';
import { Animated, View } from 'react-native';
import { haptics } from '@/platform/haptics';
import { Icon } from '../look/Icon';
import { glide, useAnimated } from '../look/motion';
import { Press } from '../buttons/Press';
import { Switch } from '../buttons/Switch';
import { AppText } from '../look/texts';
import { themedStyles } from '../look/theme';

export interface AccordionHandle {
  openAccordion: () => void;
  closeAccordion: () => void;
  toggleAccordion: () => void;
}

interface AccordionProps {
  /** The head: a title, a view, or a function of whether it is open. A title brings its own arrow. */
  headerContent: React.ReactNode | ((open: boolean) => React.ReactNode);
  children: React.ReactNode;
  expandedInitially?: boolean;
  onOpen?: () => void;
  onClose?: () => void;
  /** A switch at the head's end. It answers apart: its owner decides whether the section follows. */
  isSwitch?: boolean;
  switchValue?: boolean;
  onSwitchChange?: (on: boolean) => void;
  /** For a screen reader, when the head is not a plain title. */
  label?: string;
  ref?: React.Ref<AccordionHandle>;
}

/** A section that opens below its head. */
export function Accordion(props: AccordionProps) {
  const { headerContent, children, expandedInitially = false, onOpen, onClose, ref } = props;
  const styles = useStyles();
  const [open, setOpen] = useState(expandedInitially);
  const title = typeof headerContent === 'string' ? headerContent : undefined;
  const label = props.label ?? title;

  const turn = (opens: boolean) => {
    if (opens === open) return;
    setOpen(opens);
    haptics.tap();
    (opens ? onOpen : onClose)?.();
  };
  useImperativeHandle(ref, () => ({
    openAccordion: () => turn(true),
    closeAccordion: () => turn(false),
    toggleAccordion: () => turn(!open),
  }));

  return (
    <View>
      <View style={styles.head}>
        {/* Inside the button, a screen reader would miss the heading. */}
        <View style={styles.fills} {...(title && { role: 'heading', 'aria-level': 2 })}>
          <Press
            shade
            aria-label={label}
            aria-expanded={open}
            onPress={() => turn(!open)}
            style={styles.press}
          >
            <View style={styles.fills}>
              {title ? (
                <AppText type="row">{title}</AppText>
              ) : typeof headerContent === 'function' ? (
                headerContent(open)
              ) : (
                headerContent
              )}
            </View>
            {title && <Icon name={open ? 'up' : 'down'} size={18} color="placeholder" />}
          </Press>
        </View>
        {props.isSwitch && (
          <View style={styles.switch}>
            <Switch
              on={props.switchValue ?? false}
              label={label}
              onChange={(on) => props.onSwitchChange?.(on)}
            />
          </View>
        )}
      </View>
      <Unfolding open={open}>
        <View style={styles.body}>{children}</View>
      </Unfolding>
    </View>
  );
}

/** Grows to the height of what it holds, and follows when that changes. Closed, it holds nothing. */
function Unfolding({ open, children }: { open: boolean; children: React.ReactNode }) {
  const [height, setHeight] = useState(0);
  const [drawn, setDrawn] = useState(open);
  const unfolded = useAnimated(open ? 1 : 0);
  if (open && !drawn) setDrawn(true);
  useEffect(() => {
    const motion = glide(unfolded, open ? 1 : 0, { layout: true });
    motion.start(({ finished }) => finished && !open && setDrawn(false));
    return () => motion.stop();
  }, [open, unfolded]);
  if (!drawn) return null;
  return (
    <Animated.View
      style={{ overflow: 'hidden', opacity: unfolded, height: Animated.multiply(unfolded, height) }}
    >
      <View
        style={{ position: 'absolute', left: 0, right: 0, top: 0 }}
        onLayout={(event) => setHeight(event.nativeEvent.layout.height)}
      >
        {children}
      </View>
    </Animated.View>
  );
}

const useStyles = themedStyles(({ colors, size, space }) => ({
  head: { flexDirection: 'row', alignItems: 'center', borderTopWidth: 1, borderTopColor: colors.line },
  press: {
    minHeight: size.button,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
  },
  fills: { flex: 1 },
  switch: { paddingRight: space.l },
  body: { paddingHorizontal: space.l, paddingTop: space.xs, paddingBottom: space.l, gap: space.m },
}));
