Pod::Spec.new do |s|
  s.name = 'AudioRoute'
  s.version = '1.0.0'
  s.summary = 'Reports the outputs of the audio route.'
  s.author = 'Nave'
  s.homepage = 'https://docs.expo.dev/modules/'
  s.platforms = { :ios => '16.4' }
  s.source = { git: '' }
  s.static_framework = true
  s.dependency 'ExpoModulesCore'
  s.source_files = '*.swift'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
end
