/*
 * Holds the looks of riding horses, which differ in three colours and share one build, and of the
 * things that carry a role in flight.
 */
import type { BeastLook } from '../plans/beast';

/**
 * The type promises at least one horse, so horses[0] needs no check for undefined. The rows call
 * horse above its declaration, which works because function declarations are hoisted.
 */
export const horses: readonly [BeastLook, ...BeastLook[]] = [
  horse('#8a4a2c', '#a8623c', '#2c1a16'),
  horse('#e8e4dc', '#f8f4ec', '#b8b0a4'),
  horse('#2c2a30', '#3c3a42', '#14121a'),
  horse('#c88a4a', '#e0aa6a', '#f0e0c0'),
];

export function horse(fur: string, belly: string, mane: string): BeastLook {
  return {
    fur,
    belly,
    marks: mane,
    mane,
    size: 1.22,
    bulk: 0.9,
    legs: 1.3,
    snout: 1.5,
    neck: 17,
    headSize: 0.86,
    tail: 'flowing',
    eyes: '#2c1a16',
    armour: '#a8322c',
  };
}

/** What carries a role through the air. */
export interface Wheel {
  kind: 'wheel' | 'sword' | 'cloud';
  color: string;
  trim: string;
}

export const wheels: readonly Wheel[] = [
  { kind: 'wheel', color: '#f07a3c', trim: '#e2b04a' },
  { kind: 'sword', color: '#cfe8ff', trim: '#e2b04a' },
  { kind: 'cloud', color: '#f4f8ff', trim: '#a8d4f0' },
  { kind: 'wheel', color: '#5fb0ff', trim: '#dfe8f2' },
  { kind: 'sword', color: '#ffd8a0', trim: '#c43d32' },
  { kind: 'cloud', color: '#ffe0ec', trim: '#e0a0c8' },
];
