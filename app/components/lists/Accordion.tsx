import { useEffect, useImperativeHandle, useState } from 'react';
import { Animated, View } from 'react-native';
import { haptics } from '@/platform/haptics';
import { Icon } from '../look/Icon';
import { animateTo, useAnimated } from '../look/motion';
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
  /** A title, an element, or a function that gets whether the section is open. Titles have an arrow. */
  headerContent: React.ReactNode | ((open: boolean) => React.ReactNode);
  children: React.ReactNode;
  expandedInitially?: boolean;
  onOpen?: () => void;
  onClose?: () => void;
  /** Adds a switch to the header. It doesn't open or close the section by itself. */
  isSwitch?: boolean;
  switchValue?: boolean;
  onSwitchChange?: (on: boolean) => void;
  /** The label for screen readers, if the header isn't a plain title. */
  label?: string;
  ref?: React.Ref<AccordionHandle>;
}

/** A section that opens below its header. */
export function Accordion(props: AccordionProps) {
  const { headerContent, children, expandedInitially = false, onOpen, onClose, ref } = props;
  const styles = useStyles();
  const [open, setOpen] = useState(expandedInitially);
  const title = typeof headerContent === 'string' ? headerContent : undefined;
  const label = props.label ?? title;

  const setExpanded = (opens: boolean) => {
    if (opens === open) return;
    setOpen(opens);
    haptics.tap();
    (opens ? onOpen : onClose)?.();
  };
  useImperativeHandle(ref, () => ({
    openAccordion: () => setExpanded(true),
    closeAccordion: () => setExpanded(false),
    toggleAccordion: () => setExpanded(!open),
  }));

  return (
    <View>
      <View style={styles.head}>
        {/* Screen readers ignore headings inside a button. */}
        <View style={styles.fills} {...(title && { role: 'heading', 'aria-level': 2 })}>
          <Press
            shade
            aria-label={label}
            aria-expanded={open}
            onPress={() => setExpanded(!open)}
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
      <AnimatedHeight open={open}>
        <View style={styles.body}>{children}</View>
      </AnimatedHeight>
    </View>
  );
}

/** Animates the height of its content and follows its changes. Renders nothing while closed. */
function AnimatedHeight({ open, children }: { open: boolean; children: React.ReactNode }) {
  const [height, setHeight] = useState(0);
  const [isRendered, setRendered] = useState(open);
  const unfolded = useAnimated(open ? 1 : 0);
  if (open && !isRendered) setRendered(true);
  useEffect(() => {
    const motion = animateTo(unfolded, open ? 1 : 0, { layout: true });
    motion.start(({ finished }) => finished && !open && setRendered(false));
    return () => motion.stop();
  }, [open, unfolded]);
  if (!isRendered) return null;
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
