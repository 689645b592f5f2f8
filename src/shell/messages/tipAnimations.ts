/*
 * Holds the ways a tip can appear and leave, each a function that changes the label and calls
 * `done` when its timeline is complete. `play` takes a timeline from the pool, lets the animation
 * add its steps and returns it at the end. The label itself is not destroyed here; that is left to
 * `done`.
 */
import { Ease, Timeline, Tween } from '#engine';
import { ObjectPool } from '../ObjectPool';
import { FRAME_RATE, MS_PER_SECOND } from '../time/units';
import { type TipLabel, tipFlight } from './TipLabel';

type Done = () => void;
type Animation = (label: TipLabel, done: Done) => void;

const frameMs = MS_PER_SECOND / FRAME_RATE;

/** Plays the steps and then gives the timeline back. */
function play(addSteps: (timeline: Timeline) => void, done: Done): void {
  const timeline = ObjectPool.get(Timeline);
  addSteps(timeline);
  timeline.once('complete', null, () => {
    done();
    // The timeline will be used again, so its listeners must go before it returns to the pool; a
    // leftover one would call this tip's `done` for another tip.
    timeline.offAll();
    ObjectPool.put(timeline);
  });
  timeline.play();
}

export const noticeAnimation: Animation = (label, done) => {
  label.alpha = 0;
  // The last argument is a wait before the step: 300 + 1500 + 200 makes 2000 ms.
  play(
    (timeline) => timeline.to(label, { alpha: 1 }, 300).to(label, { alpha: 0 }, 200, Ease.linear, 1500),
    done,
  );
};

export const slowTipsAnimation: Animation = (label, done) => {
  label.alpha = 0;
  play(
    (timeline) =>
      timeline
        .to(label, { alpha: 1 }, 600)
        .to(label, { y: 100 }, 3000)
        .to(label, { alpha: 0 }, 600, Ease.linear, 2400),
    done,
  );
};

export const tipsAnimation: Animation = (label, done) => {
  const { y } = label;
  label.alpha = 1;
  label.y = y + tipFlight;
  label.flash();
  play(
    (timeline) => timeline.to(label, { y }, 2000, Ease.circularIn),
    () => {
      label.stopFlash();
      done();
    },
  );
  // Runs beside the timeline, not in it: the label fades from 1500 to 1900 ms and is invisible
  // when the flight ends at 2000.
  Tween.to(label, { alpha: 0 }, 400, { delayMs: 1500 });
};

export const expUpAnimation: Animation = (label, done) => {
  label.scaleX = label.scaleY = 0.5;
  play(
    (timeline) =>
      timeline
        .to(label, { scaleX: 1, scaleY: 1 }, 200, Ease.backOut)
        .to(label, { alpha: 0 }, 500, Ease.linear, 1000)
        .to(label, { y: -100 }, 500),
    done,
  );
};

/** Comes at one size, settles at another, waits and leaves upwards. */
function popAnimation(
  fromScale: number,
  toScale: number,
  waitFrames: number,
  rise: number,
  leaveMs: number,
): Animation {
  return (label, done) => {
    const { y } = label;
    label.scaleX = label.scaleY = fromScale;
    play(
      (timeline) =>
        timeline
          .to(label, { scaleX: toScale, scaleY: toScale }, 200)
          .to(label, { alpha: 0, y: y - rise }, leaveMs, Ease.linear, waitFrames * frameMs),
      done,
    );
  };
}

export const getItemAnimation = popAnimation(1.5, 1, 10, 6, 200);
export const propUpAnimation = popAnimation(1.5, 1, 25, 6, 200);
export const tipPropUpAnimation = popAnimation(1, 1.5, 25, 15, 15 * frameMs);
export const tip2PropUpAnimation = popAnimation(1, 1.5, 40, 15, 15 * frameMs);

export const useSkillAnimation: Animation = (label, done) => {
  label.centerY = null;
  label.bottom = 360;
  play((timeline) => timeline.to(label, { alpha: 0 }, 2000, Ease.linear, 1000), done);
};

export const tipFadeAnimation: Animation = (label, done) => {
  label.alpha = 0.2;
  Tween.to(label, { alpha: 1 }, 500);
  // The timeline is taken, and `label.x` read, only after this second.
  label.timerOnce(1000, () =>
    play(
      (timeline) => timeline.to(label, { alpha: 0 }, 500).to(label, { x: label.x - label.width }, 50),
      done,
    ),
  );
};
