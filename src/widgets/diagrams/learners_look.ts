import { LocalSettings } from '../../backend/settings/local_settings';
import { ValueNotifier } from '../../utils/value_notifier';

const { diagramOrientation, diagramHints, diagramRootHighlight, diagramLefty } = LocalSettings;

const read = () => ({
  vertical: diagramOrientation.value,
  hint: diagramHints.value,
  rootHighlight: diagramRootHighlight.value,
  lefty: diagramLefty.value,
});

/** Combines the learner's display settings for diagrams, so that each diagram needs only one subscription. */
export const learnersLook = new ValueNotifier(read());

for (const setting of [diagramOrientation, diagramHints, diagramRootHighlight, diagramLefty]) {
  setting.listen(() => {
    learnersLook.value = read();
  });
}
